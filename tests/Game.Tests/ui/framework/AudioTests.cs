using brav.audio;
using Engine;
using Engine.Stage;

namespace Game.Tests.ui.framework;

public sealed class AudioTests : ScreenTest
{
    private static AudioSource source(string player) => World.Find(player)!.Get<AudioSource>()!;

    private static BgmModule music => BgmModule.getInstance();

    /// <summary>Plays for a while and returns the music's volume relative to the default setting of 0.5.</summary>
    private static float volumeAfter(float seconds)
    {
        for (var i = 0; i < seconds / FRAME; i++)
        {
            step();
            music.routine(20);
        }
        return source("BgmPlayer").Volume * 2;
    }

    [Fact]
    public void New_music_fades_in_when_the_old_one_has_faded_out()
    {
        music.play("Sound/Env/Camp_bg");
        Assert.Equal(0.5f, volumeAfter(0.74f), 0.03f);
        Assert.Equal("", music.CurrentClip);
        music.playIfNew("sound/env/camp_bg"); // The next scene may want the same piece before it has begun.
        Assert.Equal(0.5f, volumeAfter(1.5f), 0.03f);
        Assert.Equal("Sound/Env/Camp_bg", music.CurrentClip);

        // This change waits for the running fade, and then starts at full volume.
        music.play("Sound/Env/bgm_01", 0.5f);
        Assert.Equal(1, volumeAfter(1), 0.03f);
        Assert.Equal(("Sound/Env/bgm_01", true), (music.CurrentClip, source("BgmPlayer").IsPlaying));

        music.play("Sound/none");
        Assert.Equal(1, volumeAfter(1), 0.03f);

        music.stop();
        Assert.Equal(("", false), (music.CurrentClip, source("BgmPlayer").IsPlaying));
    }

    [Fact]
    public void A_sound_cuts_off_the_one_before()
    {
        var sounds = UISfxModule.getInstance();
        sounds.play("Sound/UI/newLevel");
        var first = source("UISfxPlayer").Clip;
        sounds.play("Sound/UI/click");
        sounds.playByName("unknown key");
        Assert.NotSame(first, source("UISfxPlayer").Clip);
        Assert.True(source("UISfxPlayer").IsPlaying);
        step(20);
        Assert.False(source("UISfxPlayer").IsPlaying);
    }
}
