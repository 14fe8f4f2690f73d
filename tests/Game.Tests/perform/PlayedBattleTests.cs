/*
 * Plays whole scenes in the client and checks what reaches the screen and the speakers. The
 * constructor enters the camp, and most tests travel on to a floor from there. They then change
 * the battle or let a bot play, and use runUntil to wait for a visible or audible result, so the
 * order of the waits is itself part of what is tested.
 */
using System.Numerics;
using brav.audio;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.perform.common;
using brav.vrk.common.etc;
using Engine;
using Engine.Audio;
using Engine.Graphics;
using Engine.Stage;
using Engine.Widgets;
using game;
using LocalServer.Game;
using lumo.math;
using static ProtoC;

namespace Game.Tests.perform;

/// <summary>What a player sees and hears in the real client.</summary>
public sealed class PlayedBattleTests : ClientFixture
{
    private const int BOSS_FLOOR = 3;
    private const int ENDLESS_HP = 1_000_000;

    public PlayedBattleTests() => enterCamp();

    /// <summary>
    /// Evaluated on each use, so it follows the current hero's model rather than keeping one from
    /// an earlier battle.
    /// </summary>
    private static Node heroNode => hero.pgoControl!.getGameObject()!;

    private static string music => BgmModule.getInstance().CurrentClip;

    [Fact]
    public void Animations_keep_time_when_a_frame_is_not_a_whole_number_of_milliseconds()
    {
        // One frame lasts 6.94 ms. Cut to 6 ms, 144 frames would add up to only 0.864 s, well
        // outside the tolerance of 0.02.
        const int FRAMES_PER_SECOND = 144;
        Animator animator = heroNode.GetBelow<Animator>()!;
        float before = animator.GetState(0).Time;
        for (var frame = 0; frame < FRAMES_PER_SECOND; frame++)
            Platform.RunFrame(1f / FRAMES_PER_SECOND);
        AnimatorState idle = animator.GetState(0);
        Assert.Equal(1, (idle.Time - before) * idle.Length, 0.02f);
    }

    [Fact]
    public void A_fight_plays_music_steps_blows_and_hits_without_clipping()
    {
        goToFloor(1);
        var bot = new HeroBot(battle, hero);
        HashSet<string> heard = [];
        List<float> output = [];
        // The cast drops part samples before doubling, so the length is always even.
        var block = new float[(int)(FRAME * Mixer.SampleRate) * 2];
        Platform.Sound.HasOutput = true;
        try
        {
            for (var frame = 0; frame < 20 / FRAME; frame++)
            {
                if (frame % 4 == 0)
                    bot.play();
                step();
                var sources = World.TopNodes.SelectMany(root => root.allBelow<AudioSource>());
                heard.UnionWith(sources.Where(source => source.IsPlaying).Select(source => source.Clip!.Name));
                // Mixes one step's worth of sound per step, which keeps the output in pace with
                // the game. The block is reused, and AddRange copies its values out.
                Platform.Sound.Mix(block);
                output.AddRange(block);
            }
        }
        finally
        {
            // The sound platform is shared, so output is switched off even when an assertion or
            // the game throws.
            Platform.Sound.HasOutput = false;
        }

        // The first set must be contained in the second; other clips may be heard too.
        Assert.Superset(new HashSet<string> { "bgm_01", "step", "swing", "hit" }, heard.Select(path => Path.GetFileName(path)).ToHashSet());
        // The root mean square must show that there is sound, but not that it is loud throughout.
        Assert.InRange(Math.Sqrt(output.Average(sample => sample * sample)), 0.01, 0.3);
        Assert.True(output.Max(Math.Abs) < 1);
    }

    [Fact]
    public void A_hero_drops_onto_the_entrance_of_a_floor()
    {
        Battle camp = battle;
        var center = GameDataCenter.getInstance();
        (center.currentDifficulty, center.mode) = ((byte)DIFFICULTY_TYPE.DT_NORMAL, PlayMode.Alone);
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, 0, optionIndex: -1);
        // While the new battle or its hero is missing, the ?. chain gives null, which isn't equal
        // to false, so the wait goes on.
        runUntil(() => battle != camp && battle?.playerControl.getLocalPlayerBattleUnit()?.performActionControl?.isLanded == false);
        // High up, then between 1 and 10, then landed: these waits in turn prove a visible fall,
        // where a jump straight to the ground would fail.
        runUntil(() => heroNode.WorldPosition.Y > 10);
        runUntil(() => heroNode.WorldPosition.Y is > 1 and < 10);
        runUntil(() => hero.performActionControl!.isLanded);
        step();
        Assert.Equal(0, Vector3.Distance(hero.location.position.AsEngineVector3(), heroNode.WorldPosition), 0.1f);
    }

    [Fact]
    public void A_boss_plays_its_music_shakes_the_camera_and_leaves_remains()
    {
        goToFloor(BOSS_FLOOR);
        BattleUnit boss = monsters.First(monster => monster.isBoss());
        monsters.FindAll(monster => monster != boss).ForEach(slay);
        // The maximum is raised first so that the hp set next fits under it and the hero outlives
        // the boss's attacks.
        hero.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MAX_HP, ENDLESS_HP, percent: 0);
        hero.attribute.hp = ENDLESS_HP;
        VInt3 centre = boss.location.position;
        hero.location.setPosition(centre + new VInt3(5, 0, 0));
        runUntil(() => music.EndsWith("boss_frost"));

        // Only its charge is heavy enough to shake the camera, and it only charges from afar.
        Animator shake = Camera.Main!.Node.Need<Animator>();
        runUntil(() =>
        {
            // Puts the boss back whenever it walks, which keeps the hero far enough away for a
            // charge.
            if (boss.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_AI_MOVE))
                boss.location.setPosition(centre);
            return shake.ReadShift("CameraShakeOffset").Length() > 0.05f;
        });

        // With one life and a quarter of its hp left, the boss must switch to its rage music.
        boss.attribute.life = 1;
        boss.attribute.hp /= 4;
        runUntil(() => music.EndsWith("boss_rage"));

        runUntil(() =>
        {
            // Repeated on each poll, so monsters that appear later die too.
            monsters.ForEach(slay);
            return music.EndsWith("bgm_01");
        });
        runUntil(() => units.Any(unit => unit.type == (byte)UNIT_TYPE.HT_ZONGZI && unit.pgoControl!.getScale() == 1));
    }

    [Fact]
    public void Bullet_time_turns_the_floor_and_its_user_grey_until_it_ends()
    {
        goToFloor(1);
        runSeconds(5);
        Node[] shown = [battle.perfromMapControl!.getStage(0)!, heroNode];
        hero.skill.useSelfCombine("skill/common/bullettime/bullettime", level: 1);
        // Stage and hero must be grey at the same moment. One grey renderer is enough for isGrey,
        // so the next wait ends only when none is left in either.
        runUntil(() => shown.All(isGrey));
        runUntil(() => !shown.Any(isGrey));

        static bool isGrey(Node node) => node.allBelow<Renderer>().Exists(renderer => renderer.Material.GetFloat(MaterialProperty.Gray) == 1);
    }

    [Fact]
    public void A_hero_without_a_weapon_takes_the_nearest_one_from_the_rack()
    {
        // Changes the stored player, so the camp has to be entered again before the client's hero
        // is without a weapon.
        arrange(player => player.Inventory.Remove(new Slot(BAG_TYPE.BT_EQUIP, (int)EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)));
        reenterCamp();
        runUntil(() => battle.BornRewards != null && battle.perfromMapControl!.isResLoaded);
        step(2);
        Node point = battle.perfromMapControl!.getStage(0)!.Need("Root/Weapon").Children[1];
        Assert.Equal(1, point.ChildCount);

        hero.location.setPosition(VInt3.FromEngineVector3_carefully(point.WorldPosition with { Y = 0 }));
        runSeconds(1);
        battle.getControl<Perform_BornRewardControl>()!.finishSelect();
        settle();
        Assert.Equal(0, point.ChildCount);
        // The second rack point must match BornRewards[1]. ToList runs the query inside the
        // transaction.
        Assert.Contains(stored(player => player.Inventory.In(BAG_TYPE.BT_BAG).ToList()), item => item.id == battle.BornRewards![1].id);
    }

    [Fact]
    public void The_time_limit_counts_down_and_sends_the_player_home()
    {
        goToFloor(1);
        // Integer division gives 469 frames, about 30.95 s. The 30 second mark is passed within
        // 1.5 s, the floor must still stand after 26.5 s, and the trip home comes in the last
        // wait.
        GlobalConfigReader.getInstance().battle_max_frame_count = battle.frame.currentFrame + 31_000 / 66;
        runSeconds(1.5f);
        Assert.Equal("战场已超时,距离自动关闭剩余 30秒", toastScreen.Need<Label>("info_h/text").Text);

        runSeconds(25);
        Assert.False(battle.floor.isLobby());
        travel(() => runSeconds(4));
        Assert.True(battle.floor.isLobby());
    }
}
