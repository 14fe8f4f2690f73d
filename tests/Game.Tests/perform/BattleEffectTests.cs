/*
 * Checks what a battle shows and plays: particles, skill warnings, light holes and sounds. Skill
 * templates run on the hero through run, step moves the battle's logic and render draws frames, so
 * a test chooses how far each of them gets. The results are read from the scene's top nodes, the
 * drawn vertices, the camera's effect values or the counts of the audio module. Restored copies of
 * a battle share the same world as the first one, so their nodes appear side by side until the
 * copy is closed.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using brav.audio;
using brav.resource;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.common;
using brav.vrk.battle.perform.postprocess;
using brav.vrk.battle.perform.skill.templates;
using Engine;
using Engine.Audio;
using Engine.Stage;
using lumo.math;
using static ProtoC;

namespace Game.Tests.perform;

public sealed class BattleEffectTests : PerformFixture
{
    /// <summary>
    /// Pooled nodes stay in the world while inactive, so both conditions are needed to find the
    /// effects on show.
    /// </summary>
    private static Node[] liveEffects => [.. World.TopNodes.Where(node => node.Active && node.Get<SceneObjectResourcePoolItem>() != null)];

    [Fact]
    public void An_effect_follows_its_unit_fades_and_is_reused()
    {
        settle();
        var template = new PlayParticle { assetPath = EFFECT, followPos = true, offset = new VInt3(0, 1500, 0), invisibleDelay = 200, length = LOGIC_FRAME };
        run(template, probe("lasts", length: LOGIC_FRAME));
        hero.location.position = new VInt3(4, 0, 0);
        render(4);
        Node effect = Assert.Single(liveEffects);
        // The offset of 1500 appears as 1.5 in the world, while the 4 given as position appears as
        // 4.
        Assert.Equal(new Vector3(4, 1.5f, 0), effect.WorldPosition);

        step(2);
        render(4);
        // The effect has ended, but invisibleDelay keeps it on show for these four frames. Four
        // more take it past the delay.
        Assert.True(effect.Active);
        render(4);
        Assert.False(effect.Active);

        run(template, probe("lasts", length: LOGIC_FRAME));
        // The same node comes back, so the second run took it from the pool.
        Assert.Same(effect, Assert.Single(liveEffects));
    }

    [Fact]
    public void A_restored_battle_shows_its_units_and_closing_it_leaves_no_node()
    {
        settle();
        Node[] before = [.. World.TopNodes];
        Battle copy = load(save(battle));
        copy.perfromMapControl!.routinePerform(33);
        // Gives the copy an effect of its own, so that closing has to clear away more than the
        // units.
        copy.unitPool.findActiveObject(hero.handle)!.pgoControl!.showEffect(EFFECT);
        settle();
        Assert.Equal(["armour", "helmet", "sword"], shownParts(visual(copy.unitPool.findActiveObject(hero.handle)!)));

        copy.close();
        copy.stop();
        Assert.Equal(before, World.TopNodes);
    }

    [Fact]
    public void Joining_during_a_skill_shows_only_its_attached_effects()
    {
        const int LENGTH = 2000;
        settle();
        hero.skill.useSelfCombine(defineScript("test/effects",
            new PlayParticle { assetPath = EFFECT, length = LENGTH },
            new PlayLinkParticle { assetPath = "Test/sword", length = LENGTH },
            new PlayParticleWorldSpace { assetPath = "Test/horns", length = LENGTH },
            new PauseAnimation { length = LENGTH }), level: 1);
        // LENGTH is far longer than three steps, so the battle is saved in the middle of the
        // skill.
        step(3);
        string[] before = effects();

        Battle copy = load(save(battle));
        step(copy);
        copy.skillPool.routinePerform(33);
        Assert.Equal(["test/horns", "test/spark", "test/sword"], before);
        // The first battle still shows its three effects. The copy adds a second spark, the one of
        // PlayParticle, but neither the linked sword nor the horns placed in world space.
        Assert.Equal(["test/horns", "test/spark", "test/spark", "test/sword"], effects());
        copy.close();
        copy.stop();

        static string[] effects() => [.. World.TopNodes.Select(node => node.Name).Where(name => name.StartsWith("test/")).Order()];
    }

    [Fact]
    public void Missing_assets_are_logged_once_and_the_battle_goes_on()
    {
        List<string> warnings = [];
        void note(string text, string trace, LogKind kind) => warnings.Add($"{kind} {text}");
        settle();
        Log.Written += note;
        // The second round asks for the same missing assets again and must add no warning.
        for (var i = 0; i < 2; i++)
        {
            run(new PlayParticle { assetPath = "Test/no_such_effect", socket = "no_such_bone", length = 500 },
                new PlayAnimation { animation = "no_such_clip", priority = 5, length = 500 });
            hero.performAnimationControl!.tryPlayAudio("step", [new() { soundEvent = "step", audioClips = ["Test/no_such_sound"] }]);
            monster.pgoControl!.changeModel(new UnitInfo { modelPath = "Test/no_such_model" });
            settle();
            step(10);
            render();
        }
        Log.Written -= note;
        // Takes the word after "no_such_", so a warning about no_such_bone becomes "bone". An
        // entry of another kind, or about something else, becomes an empty string and breaks the
        // comparison, as does a repeated one.
        Assert.Equal(["bone", "clip", "effect", "model", "sound"], warnings.Select(text => Regex.Match(text, @"^Warning.*no_such_(\w+)").Groups[1].Value).Order());
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    [InlineData(-0.6f, -0.8f)]
    public void A_warning_lies_ahead_of_its_caster(float x, float z)
    {
        var forward = new Vector3(x, 0, z);
        var lane = new SkillWarning
        {
            type = (int)SKILL_WARNING_TYPE.RECTANGLE,
            animType = (int)SKILL_WARNING_ANIM_TYPE.SIDE,
            length = 6000,
            height = 2000,
            rotation = -90,
        };
        PerformSkillWarningData warning = battle.getControl<Perform_SkillWarning>()!.addSkillWarning(lane, Vector3.Zero, forward)!;
        // A length of 6000 is 6 in the world, so the centre lies 3 ahead of the caster, and 0.1
        // above the ground.
        Assert.Equal(0, Vector3.Distance(forward * 3 + new Vector3(0, 0.1f, 0), warning.warningRange.WorldCenter), 0.01f);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    [InlineData(-0.6f, -0.8f)]
    public void A_sector_warning_is_drawn_around_the_direction_of_its_caster(float x, float z)
    {
        var forward = new Vector3(x, 0, z);
        var sector = new SkillWarning { type = (int)SKILL_WARNING_TYPE.SECTOR, radius = 4000, angle = 100 };
        battle.getControl<Perform_SkillWarning>()!.addSkillWarning(sector, Vector3.Zero, forward);
        render(2);

        float[] angles =
        [
            .. Platform.Frame.Lists[0].Vertices.ToArray()
                .Select(corner => corner.Position with { Y = 0 })
                .Where(corner => corner.Length() > 1)
                .Select(corner => float.RadiansToDegrees(MathF.Atan2(Vector3.Cross(forward, corner).Y, Vector3.Dot(forward, corner)))),
        ];
        Assert.Equal((-50, 50), (MathF.Round(angles.Min()), MathF.Round(angles.Max())));
    }

    [Fact]
    public void At_most_fifteen_light_holes_show_and_a_disabled_one_fades_out()
    {
        render();
        VignetteModifier.Enabled = true;
        // Sixteen lamps with radii 1 to 16, one more than can show.
        VignetteDigger[] lamps = [.. Enumerable.Range(0, 16).Select(i => new Node().Add(new VignetteDigger { cfg_radius = i + 1, cfg_fadeIn = 0 }))];
        render();
        Vector4[] holes = Camera.Main!.Effects.Holes;
        // The first slot holds radius 1 and the fifteenth radius 15. Taking the ratio cancels
        // whatever scale the screen applies.
        Assert.Equal(15, holes[14].Z / holes[0].Z, 0.01f);

        lamps[0].Enabled = false;
        render(milliseconds: 250);
        // Half the strength is left after 250 ms, so the whole fade takes 500 ms.
        Assert.Equal(0.5f, holes[0].W, 0.01f);
        render(milliseconds: 260);
        // After 510 ms the first lamp is gone and the others move up: radius 2 in the first slot,
        // radius 16 in the last, a ratio of 8. The holes array is read again without being
        // fetched, so it has to be updated in place.
        Assert.Equal(8, holes[14].Z / holes[0].Z, 0.01f);
    }

    [Fact]
    public void Sound_sources_are_reused_and_the_surplus_is_freed_after_five_seconds()
    {
        var sounds = AudioFairyModule.getInstance();
        AudioClip clip = AssetStore.Load<AudioClip>("Sound/UI/click")!;
        var once = new AudioFairy.Settings { volume = 1, pitch = 1, autoDestroy = true };
        for (var i = 0; i < 10; i++)
            sounds.capture(null, clip, once);
        wait(3);
        Assert.Equal((0, 10), (sounds.activeCount, sounds.unusedCount));

        sounds.capture(null, clip, once with { loop = true });
        wait(6);
        // The looping sound takes one of the ten idle sources and keeps it. Of the nine left, one
        // has been freed by now.
        Assert.Equal((1, 8), (sounds.activeCount, sounds.unusedCount));

        // Moves the platform by 1 second and the module by 1000 ms in each round, so that playback
        // and the module's timing stay in step.
        void wait(int seconds)
        {
            for (var i = 0; i < seconds; i++)
            {
                Platform.RunFrame(1);
                sounds.routine(1000);
            }
        }
    }
}
