using System.Numerics;
using brav.conf;
using brav.setting;
using brav.ui;
using Engine.Input;
using game;
using game.ui.uidata.bag;
using lumo.math;
using static ProtoC;
using static ProtoC.ActionType;

namespace Game.Tests.ui.battle;

public sealed class BattleControlsTests : BattleScreenTest
{
    private const ushort CHARGE = 14, BLINK = 37, BLINKSTEP = 38;
    private const uint SLIPSTREAM = 436, RUSHING = 412;
    private const uint MANA_POTION = 2102, FIRE_FLASK = 2103, TREASURE_MAP = 2501, WANDERING_VOICE = 153;
    private const string FIRST_SKILL = "Joystick/ButtonGroup/Button1";

    private static int cameraYaw => (int)GameDataCenter.getInstance().cameraDegree;

    /// <summary>The skill that the hero is using.</summary>
    private ushort? running => battle.skillPool.findActiveObject(hero.skill.curSkill)?.originID;

    private SkillCastContext cast => sent.Single(action => action.type == (byte)AT_USE_SKILL).body.useSkill.context;

    [Theory]
    [InlineData(0, Key.W)]
    [InlineData(-90, Key.A)]
    [InlineData(135, Key.S, Key.D)]
    public void Keys_move_the_hero_as_the_screen_shows_it_and_stop_it_once(int angle, params Key[] keys)
    {
        hold(keys);
        step(10);
        letGo(keys);
        step(10);

        Assert.Equal([AT_MOVE, AT_STOP_MOVE], sentTypes());
        Assert.InRange(sent[0].body.move.degree - cameraYaw, angle - 1, angle + 1);
    }

    [Fact]
    public void A_key_moves_the_hero_after_one_rendered_frame_and_one_logic_frame()
    {
        var start = hero.location.position;
        m_device.Press(Key.D);
        step();
        play(1);
        Assert.NotEqual(start, hero.location.position);
    }

    [Fact]
    public void A_tap_casts_once_at_the_enemy_in_range()
    {
        learn(FIREBALL);
        sample.addUnit(WOLF, 3, 0);
        type(Key.Digit1);

        Assert.Equal([AT_USE_SKILL], sentTypes());
        Assert.Equal(1, cast.body.SKillCastDirection.direction.x.AsFloat(), 2);
    }

    [Fact]
    public void An_aim_that_rounding_made_too_long_still_casts()
    {
        learn(FIREBALL);
        hero.location.forward = new VInt3(VInt.FromRaw(VInt.ONE + 2), 0, 0);
        type(Key.Digit1);
        Assert.Equal([AT_USE_SKILL], sentTypes());
    }

    [Theory]
    [InlineData(FIREBALL, SKILL_CAST_TYPE.SCT_DIRECTION)]
    [InlineData(ROLL, SKILL_CAST_TYPE.SCT_DIRECTION)]
    [InlineData(LEAP, SKILL_CAST_TYPE.SCT_POSITION)]
    [InlineData(CHAIN_LIGHTNING, SKILL_CAST_TYPE.SCT_TARGET)]
    public void A_drag_aims_a_skill_while_the_hero_runs(ushort skill, SKILL_CAST_TYPE kind)
    {
        learn(skill);
        var wolf = sample.addUnit(WOLF, 3, 0);
        var decoy = sample.addUnit(WOLF, -2, 0);
        var towardsWolf = float.DegreesToRadians(90 - cameraYaw);
        hold(Key.W);
        drag(centreOf(FIRST_SKILL), new Vector2(MathF.Sin(towardsWolf), MathF.Cos(towardsWolf)) * 130);

        Assert.Contains(AT_MOVE, sentTypes());
        Assert.DoesNotContain(AT_STOP_MOVE, sentTypes());
        Assert.Equal((byte)kind, cast.type);
        var aim = kind switch
        {
            SKILL_CAST_TYPE.SCT_DIRECTION => cast.body.SKillCastDirection.direction,
            SKILL_CAST_TYPE.SCT_POSITION => (cast.body.SKillCastPosition.position - hero.location.position) / 6,
            _ => cast.body.SKillCastTarget.handle == wolf.handle ? VInt3.right : decoy.location.position,
        };
        Assert.InRange(Vector3.Distance(Vector3.UnitX, aim.AsEngineVector3()), 0, 0.05f);
    }

    [Theory]
    [InlineData(BLINK, 5)]
    [InlineData(BLINKSTEP, 4.5f)]
    public void A_blink_goes_where_it_is_aimed_and_not_where_the_hero_walked(ushort skill, float distance)
    {
        learn(skill);
        hold(Key.D);
        play(6);
        letGo(Key.D);
        play(2);

        var from = hero.location.position;
        var south = float.DegreesToRadians(180 - cameraYaw);
        drag(centreOf(FIRST_SKILL), new Vector2(MathF.Sin(south), MathF.Cos(south)) * 130);
        play(3);
        Assert.InRange(Vector3.Distance(-Vector3.UnitZ * distance, (hero.location.position - from).AsEngineVector3()), 0, 0.2f);
    }

    /// <summary>One wolf stands where the skill begins, and another beside the place where it ends.</summary>
    [Theory]
    [InlineData(BLINK, 5, false)]
    [InlineData(BLINK, 5, true)]
    [InlineData(BLINKSTEP, 5, false)]
    [InlineData(ROLL, 4, false)]
    [InlineData(CHARGE, 6, false)]
    public void An_attack_turns_to_whom_a_movement_skill_has_reached(ushort skill, int distance, bool isTapped)
    {
        const int LONGEST_ATTACK = 12, LONGEST_SKILL = 10;
        learn(skill);
        var start = hero.location.position + new VInt3(0, 0, -2);
        for (var moment = 0; moment < LONGEST_ATTACK; moment++)
        {
            hero.location.doSetPosition(start);
            hero.location.forward = VInt3.left;
            BattleUnit[] wolves = [sample.addUnit(WOLF, -1, 0), sample.addUnit(WOLF, -distance, -2)];
            hold(Key.Space);
            play(LONGEST_ATTACK + moment);
            type(Key.Digit1);
            if (isTapped)
            {
                letGo(Key.Space);
                type(Key.Space);
            }
            play(LONGEST_SKILL);

            var towardsSecond = (wolves[1].location.position - hero.location.position).normalized;
            Assert.True((hero.location.forward - towardsSecond).magnitude < VInt.Half, $"{skill} pressed in frame {moment}");
            letGo(Key.Space);
            play(LONGEST_ATTACK);
            Array.ForEach(wolves, remove);
            hero.skill.getSlot(1)!.cooldown = 0;
            hero.attribute.mp = 100;
            step();
        }
    }

    [Fact]
    public void An_attack_does_not_replace_a_skill_that_waits_for_a_blink()
    {
        learn(BLINK, FIREBALL);
        type(Key.Digit1);
        type(Key.Digit2);
        type(Key.Space);
        play(2);
        Assert.Equal(FIREBALL, running);
    }

    [Theory]
    [InlineData(BLINK)]
    [InlineData(BLINKSTEP)]
    [InlineData(ROLL)]
    public void Other_powers_notice_a_movement_skill(ushort skill)
    {
        learn(skill);
        hero.buff.tryAdd(SLIPSTREAM, level: 1);
        play(1);
        type(Key.Digit1);
        play(2);
        Assert.True(hero.buff.hasBuff(RUSHING));
    }

    [Theory]
    [InlineData(true, 1, true)]
    [InlineData(true, -9, false)]
    [InlineData(false, -4, true)]
    [InlineData(false, 1, false)]
    public void A_targeted_skill_needs_an_enemy_in_range(bool isAimedAutomatically, int x, bool isCast)
    {
        ToastModule.getInstance().start();
        GameSetting.AutoaimEnable = isAimedAutomatically;
        learn(CHAIN_LIGHTNING);
        hero.location.forward = VInt3.left;
        var wolf = sample.addUnit(WOLF, x, 0);
        type(Key.Digit1);
        if (isCast)
            Assert.Equal(wolf.handle, cast.body.SKillCastTarget.handle);
        else
            Assert.Equal("范围内没有敌人", lastToast);
    }

    /// <summary>The boss comes first while its centre is within the range of 8. Farther away, the range may still touch it.</summary>
    [Theory]
    [InlineData(7.9f, true)]
    [InlineData(8.5f, false)]
    public void A_targeted_skill_turns_to_a_nearer_enemy_once_a_boss_leaves_the_range(float distanceOnRelease, bool hitsBoss)
    {
        learn(CHAIN_LIGHTNING);
        var wolf = sample.addUnit(WOLF, 1, 0);
        var boss = sample.addUnit(BOSS, -7, 0);
        hold(Key.Digit1);
        boss.location.doSetPosition(hero.location.position + VInt3.left * VInt.FromFloat_carefully(distanceOnRelease));
        step();
        letGo(Key.Digit1);
        Assert.Equal((hitsBoss ? boss : wolf).handle, cast.body.SKillCastTarget.handle);
    }

    [Fact]
    public void A_leap_throws_back_whom_it_lands_on()
    {
        learn(LEAP);
        var wolf = sample.addUnit(WOLF, -3, 0);
        var from = wolf.location.position;
        type(Key.Digit1);
        play(20);
        Assert.InRange((from.x - wolf.location.position.x).AsFloat(), 1, 2);
    }

    [Fact]
    public void Letting_go_over_the_cancel_area_casts_nothing()
    {
        learn(FIREBALL);
        drag(centreOf(FIRST_SKILL), Engine.Widgets.Screen.FromWorld(screen.getBagIconPostion()) - centreOf(FIRST_SKILL));
        Assert.Empty(sent);
    }

    [Fact]
    public void A_channelled_spell_holds_a_running_hero_and_turns_with_the_aim()
    {
        learn(FLAME_BREATH);
        hold(Key.D);
        play(5);
        hold(Key.Digit1);
        play(10);
        var place = hero.location.position;
        var wolf = sample.addUnit(WOLF, -2, 0);
        var health = wolf.attribute.hp;
        play(10);

        Assert.True(hero.skill.isSpelling());
        Assert.Equal(place, hero.location.position);
        Assert.True(wolf.attribute.hp < health);
    }

    [Fact]
    public void A_channelled_spell_begins_once_for_each_press_and_ends_with_it()
    {
        const int FRAMES_OF_ITS_COOLDOWN = 130;
        learn(FLAME_BREATH);
        hold(Key.Digit1);
        play(2);
        Assert.True(hero.skill.isSpelling());
        play(FRAMES_OF_ITS_COOLDOWN);
        Assert.Equal((0, false), (hero.skill.getSlot(1)!.getSkillCD(), hero.skill.isSpelling()));

        letGo(Key.Digit1);
        var wolf = sample.addUnit(WOLF, 2, 0);
        var health = wolf.attribute.hp;
        hold(Key.Digit1);
        play(1);
        Assert.True(hero.skill.isSpelling());
        letGo(Key.Digit1);
        play(1);
        Assert.False(hero.skill.isSpelling());
        Assert.True(wolf.attribute.hp < health); // a tap isn't wasted
    }

    /// <param name="framesAtOnce">How many logic frames run for each rendered one.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Only_a_player_who_lets_go_of_a_channelled_spell_is_told_to_hold_it(int framesAtOnce)
    {
        const int SPELL_FRAMES = 45;
        var hint = screen.Node.Need("Spell_Guide");
        learn(FLAME_BREATH);
        begin();
        letGo(Key.Digit1);
        render(1);
        Assert.True(hint.Active);

        begin();
        var push = new ActionUseContext();
        push.setRepel(100, 5000, synchroForward: true, VInt3.right);
        push.body.repel.repelTime = 1000;
        hero.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, push, byTemplate: false, originator: null);
        render(1);
        letGo(Key.Digit1);
        render(SPELL_FRAMES);
        Assert.Equal((false, false), (hint.Active, Config.hasGuided(GuideFlag.GUIDE_FIRST_SPELL)));

        begin();
        render(SPELL_FRAMES);
        Assert.Equal((false, true), (hint.Active, Config.hasGuided(GuideFlag.GUIDE_FIRST_SPELL)));

        void begin()
        {
            hint.Active = false;
            hero.skill.getSlot(1)!.cooldown = 0;
            hold(Key.Digit1);
            render(2);
            Assert.True(hero.skill.isSpelling());
        }

        void render(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                battle.frame.runUpTo(battle.frame.currentFrame + (uint)framesAtOnce);
                step();
            }
        }
    }

    [Fact]
    public void A_potion_leaves_a_channelled_spell_to_its_button()
    {
        learn(FLAME_BREATH);
        sample.carry(POTION, 1);
        hold(Key.Digit1);
        play(4);
        ItemGestures.use(hero.asHero().bag.findFirstItemByID(POTION)!);
        play(4);
        Assert.Equal((0, true), (hero.asHero().bag.getItemSum(POTION), hero.skill.isSpelling()));

        letGo(Key.Digit1);
        play(2);
        Assert.False(hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_HAND, UNIT_ACTION_TYPE.UAT_SPELL));
    }

    [Fact]
    public void Digging_goes_on_whatever_is_pressed_meanwhile()
    {
        const int FRAMES_TO_DIG = 23;
        battle.battleBuildParam.body.adventure.mode = (byte)PlayMode.Alone;
        learn(FLAME_BREATH);
        sample.carry(TREASURE_MAP, 2);
        sample.carry(POTION, 1);
        hold(Key.Digit1);
        play(4);

        var map = hero.asHero().bag.findFirstItemByID(TREASURE_MAP)!;
        ItemGestures.use(map);
        letGo(Key.Digit1);
        play(8);
        ItemGestures.use(hero.asHero().bag.findFirstItemByID(POTION)!);
        play(4);
        ItemGestures.use(map);
        play(FRAMES_TO_DIG - 12);
        Assert.Equal(1, hero.asHero().bag.getItemSum(TREASURE_MAP));
    }

    [Fact]
    public void A_tap_on_a_channelled_spell_burns_once_at_any_moment_of_an_attack()
    {
        const int LONGEST_ATTACK = 12;
        learn(FLAME_BREATH);
        for (var moment = 0; moment < LONGEST_ATTACK; moment++)
        {
            type(Key.Space);
            play(moment);
            hero.attribute.mp = 100;
            type(Key.Digit1);
            play(5);
            Assert.InRange(hero.attribute.mp, 80u, 90u); // it costs 20, and some mana comes back
            Assert.False(hero.skill.isSpelling());

            play(LONGEST_ATTACK);
            hero.skill.getSlot(1)!.cooldown = 0;
        }
    }

    [Fact]
    public void A_hero_who_can_walk_while_he_channels_burns_where_he_aims()
    {
        learn(FLAME_BREATH);
        hero.ability.addAbilityByGm(WANDERING_VOICE);
        hold(Key.D);
        play(6);
        var wolf = sample.addUnit(WOLF, -1, 0);
        hold(Key.Digit1);
        play(5);
        var (place, health) = (hero.location.position, wolf.attribute.hp);
        play(4);
        Assert.NotEqual(place, hero.location.position);
        Assert.True(wolf.attribute.hp < health);

        letGo(Key.D);
        play(2);
        letGo(Key.Digit1);
        play(3);
        var toWolf = hero.location.getDirectionTo(wolf.location.position);
        Assert.InRange(VInt3.Angle(hero.location.forward, toWolf).AsFloat(), 0, 10); // he doesn't turn away afterwards
    }

    [Fact]
    public void A_held_spell_without_an_enemy_leaves_earlier_turns_alone()
    {
        learn(FLAME_BREATH);
        hold(Key.Digit1);
        play(2);
        hero.location.forward = VInt3.left; // as by an aim that was sent a while ago
        step();
        Assert.DoesNotContain(AT_SET_DIRECTION, sentTypes());
    }

    [Fact]
    public void A_skill_that_cools_down_ignores_its_key()
    {
        learn(WHIRL);
        hero.skill.getSlot(1)!.cooldown = 3000;
        step();
        type(Key.Digit1);
        Assert.Empty(sent);
    }

    /// <summary>Each key goes down when it is first named, and up when it is named again.</summary>
    [Theory]
    [InlineData(Key.Digit1, Key.Digit1)]
    [InlineData(Key.Digit1, Key.Space, Key.Digit1, Key.Space)]
    [InlineData(Key.Digit1, Key.Space, Key.Space, Key.Digit1)]
    [InlineData(Key.Space, Key.Digit1, Key.Space, Key.Digit1)]
    [InlineData(Key.Space, Key.Digit1, Key.Digit1, Key.Space)]
    public void A_skill_follows_its_key_at_any_moment_of_an_attack(params Key[] presses)
    {
        const int LONGEST_ATTACK = 12, LONGEST_SKILL = 20;
        foreach (var skill in (ushort[])[WHIRL, FIREBALL, ROLL])
        {
            learn(skill);
            for (var moment = 0; moment < LONGEST_ATTACK; moment++)
            {
                hold(Key.Space);
                play(LONGEST_ATTACK + moment);
                if (presses.Contains(Key.Space))
                    letGo(Key.Space);
                foreach (var key in presses)
                {
                    if (m_device.IsHeld(key))
                        letGo(key);
                    else
                        hold(key);
                }
                play(4);
                Assert.True(skill == running, $"{skill} pressed in frame {moment}");

                // An attack that is still held goes on.
                play(LONGEST_SKILL);
                Assert.Equal(m_device.IsHeld(Key.Space) ? hero.skill.getSlot(0)!.id : null, running);
                letGo(Key.Space);
                play(LONGEST_ATTACK);
                hero.skill.getSlot(1)!.cooldown = 0;
                hero.attribute.mp = 100;
                step();
            }
        }
    }

    [Fact]
    public void What_is_pressed_during_an_attack_happens_after_it()
    {
        sample.drop(POTION, 1, 0);
        hold(Key.Space);
        play(10);
        type(Key.E);
        play(20);
        Assert.Equal(1, hero.asHero().bag.getItemSum(POTION));

        type(Key.Digit6);
        play(20);
        Assert.Equal(0, hero.asHero().bag.getItemSum(POTION));
    }

    [Theory]
    [InlineData(POTION, MANA_POTION)]
    [InlineData(FIRE_FLASK, POTION)]
    [InlineData(POTION, TREASURE_MAP)]
    public void All_items_used_during_an_attack_take_effect_once_after_it(params uint[] items)
    {
        const int FRAMES_TO_DIG = 23, LONGEST_ATTACK = 12;
        battle.battleBuildParam.body.adventure.mode = (byte)PlayMode.Alone;
        var bag = hero.asHero().bag;
        Array.ForEach(items, item => sample.carry(item, 3));
        hold(Key.Space);
        play(LONGEST_ATTACK + 5);
        foreach (var item in (uint[])[.. items, .. items])
            ItemGestures.use(bag.findFirstItemByID(item)!);
        Assert.DoesNotContain(AT_USE_ITEM, sentTypes());

        play(LONGEST_ATTACK + FRAMES_TO_DIG);
        Assert.All(items, item => Assert.Equal(2, bag.getItemSum(item)));
    }

    /// <param name="steps">How many frames the hero still walks after the press.</param>
    [Theory]
    [InlineData(false, 6, false, true)]
    [InlineData(false, 6, true, true)]
    [InlineData(false, 15, false, false)]
    [InlineData(true, 6, true, true)]
    public void What_takes_a_moment_begins_once_the_hero_stands_still(bool digs, int steps, bool fights, bool isDone)
    {
        ToastModule.getInstance().start();
        battle.battleBuildParam.body.adventure.mode = (byte)PlayMode.Alone; // in a team, nobody may dig
        sample.carry(TREASURE_MAP, 1);
        if (fights)
            hold(Key.Space);
        hold(Key.D);
        play(8);
        var friend = sample.addPlayer("白鸦", -1, 0);
        battle.team.createTeam(hero, friend);
        friend.attribute.hp = 0;
        step(3);

        if (digs)
            ItemGestures.use(hero.asHero().bag.findFirstItemByID(TREASURE_MAP)!);
        else
            type(Key.E);
        play(steps);
        letGo(Key.D);
        play(45);
        Assert.Equal(isDone, digs ? hero.asHero().bag.getItemSum(TREASURE_MAP) == 0 : !friend.isDead());
        if (!isDone)
            Assert.Equal("先停下脚步", lastToast);
    }

    [Fact]
    public void A_friend_is_helped_up_after_a_flask_at_any_moment_of_an_attack()
    {
        const int LONGEST_ATTACK = 12, FRAMES_TO_THROW_AND_HELP = 42;
        sample.carry(FIRE_FLASK, LONGEST_ATTACK);
        var friend = sample.addPlayer("白鸦", -1, 0);
        battle.team.createTeam(hero, friend);
        for (var moment = 0; moment < LONGEST_ATTACK; moment++)
        {
            hold(Key.Space);
            play(LONGEST_ATTACK + moment);
            friend.attribute.hp = 0;
            step(3);
            ItemGestures.use(hero.asHero().bag.findFirstItemByID(FIRE_FLASK)!);
            type(Key.E);
            letGo(Key.Space);
            play(LONGEST_ATTACK + FRAMES_TO_THROW_AND_HELP);
            Assert.False(friend.isDead(), $"pressed in frame {moment}");
            hero.asHero().bag.coolDownList.Clear();
        }
    }

    [Fact]
    public void A_screen_that_opens_during_a_drag_ends_it_without_a_cast()
    {
        learn(FIREBALL);
        var button = centreOf(FIRST_SKILL);
        hold(Key.W);
        point(button);
        point(button + new Vector2(-100, 0));

        UIModule.getInstance().openOverlay(UIPaths.WARNING);
        step(2);
        Assert.Equal([AT_MOVE, AT_STOP_MOVE], sentTypes());
        UIModule.getInstance().close(UIPaths.WARNING);
        step(4);
        point(button + new Vector2(-110, 0), isDown: false);

        // W is still held, so the hero runs on.
        Assert.Equal([AT_MOVE, AT_STOP_MOVE, AT_MOVE], sentTypes());
    }

    [Fact]
    public void Losing_the_focus_stops_the_hero_and_casts_nothing()
    {
        learn(FIREBALL);
        hold(Key.W, Key.Digit1);
        m_device.HasFocus = false;
        step(2);
        m_device.Release(Key.W);
        m_device.HasFocus = true;
        step(2);
        letGo(Key.Digit1);
        Assert.Equal([AT_MOVE, AT_STOP_MOVE], sentTypes());
    }

    [Fact]
    public void A_replay_ignores_keys_and_touches()
    {
        learn(FIREBALL);
        sample.drop(SWORD, 1, 0);
        battle.frame.reset(FrameSynchr.FRAME_MODE.FM_REPLAY);
        step(3);
        var lastID = battle.frame.createCommandID();

        foreach (var key in (Key[])[Key.W, Key.Space, Key.Digit1, Key.E])
            type(key);
        tap(screen.Node.Need("HudList/Item").Children.First(hud => hud.shownTexts().Length > 0).Need("name/bg2"));
        Assert.Equal(lastID + 1, battle.frame.createCommandID());
    }

    [Fact]
    public void One_press_picks_up_all_items_in_reach()
    {
        BattleUnit[] near = [sample.drop(SWORD, 1, 0), sample.drop(POTION, 0, 1), sample.drop(SWORD, -1, 0)];
        sample.drop(SWORD, 3, 0);
        step(3);
        Assert.Equal(3, shownTexts("HudList/Item").Length);

        type(Key.E);
        Assert.Equal(near.Select(item => item.handle).ToHashSet(), [.. Assert.Single(sent).body.pickItem.itemUnitList]);
    }

    [Fact]
    public void A_dead_teammate_comes_before_items_and_is_named_each_time()
    {
        var friend = sample.addPlayer("[FF0000]白鸦", 1, 1);
        battle.team.createTeam(hero, friend);
        sample.drop(SWORD, 1, 0);
        friend.attribute.hp = 0;
        step(3);
        screen.getPickUI().hide();
        step();

        Assert.Equal(["[FF0000]白鸦"], shownTexts("HudList/Friend"));
        type(Key.E);
        Assert.Equal(friend.handle, Assert.Single(sent).body.reviveFriend.friendHandle);
    }
}
