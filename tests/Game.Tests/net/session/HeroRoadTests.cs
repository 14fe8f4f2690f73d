/*
 * Follows a lone hero that starts each test on floor 1 with one revival coin. The tests change the
 * running battle directly or through commands, then compare the hero, the purse it carries in
 * battle and the wallet and counters that the server stores. Those two records of money can differ
 * for a while, which is what several of the revival tests are about. Helpers at the end collect
 * the hero's gains as bytes and create or find its summons.
 */
using brav.ui;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common.etc;
using LocalServer.Game;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.ActionType;
using static ProtoC.CHARACTER_CASH_TYPE;

namespace Game.Tests.net.session;

/// <summary>What happens to a lone hero on the floors: what it carries along, its revivals and the end of its run.</summary>
public sealed class HeroRoadTests : ClientFixture
{
    private const uint BATTLE_CRY = 3;
    private const uint POISONED = 17;

    /// <summary>
    /// The coin is put into the wallet in the camp, before the hero leaves, so that the purse on
    /// the floor already contains it.
    /// </summary>
    public HeroRoadTests()
    {
        enterCamp();
        arrange(player => player.Wallet.Add(CCT_RCASH, 1));
        goToFloor(1);
    }

    /// <summary>
    /// Looked up through the hero at each use, so it also fits the hero of the next floor.
    /// </summary>
    private static CharacterDetailData purse => hero.asHero().charDetailData;

    /// <param name="givenLife">Hit points that the summon has from its skill.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(5000)]
    public void Buffs_gas_and_summons_carry_over_to_the_next_floor_but_not_to_the_camp(int givenLife)
    {
        // Of the two buffs only the first may survive the change of floor; the camp removes it as
        // well.
        hero.buff.tryAdd(BATTLE_CRY, level: 1);
        hero.buff.tryAdd(POISONED, level: 1);
        hero.asHero().magicGas.gas = 42;
        var kind = summonWoundedWolf(givenLife);

        goToFloor(2);
        Assert.Equal((true, false, 42), (hero.buff.hasBuff(BATTLE_CRY), hero.buff.hasBuff(POISONED), hero.asHero().magicGas.gas));
        var wolf = Assert.Single(summons());
        Assert.Equal(kind, wolf.id);
        // The wolf was left at half its life; the range allows for rounding when the life is
        // rebuilt.
        Assert.InRange((double)wolf.attribute.hp / wolf.attribute.getTotalHp(), 0.49, 0.51);
        // The wolf's own life must come on top of the skill's, so with 5000 given the total has to
        // exceed 5000.
        Assert.True(wolf.attribute.getTotalHp() > givenLife);

        goHome();
        Assert.Equal((false, 0), (hero.buff.hasBuff(BATTLE_CRY), hero.asHero().magicGas.gas));
        Assert.Empty(summons());
    }

    [Fact]
    public void The_hero_arrives_with_the_pick_quality_of_the_settings() =>
        Assert.Equal((byte)ITEM_QUALITY_TYPE.NORMAL, hero.asHero().team.quality);

    [Fact]
    public void A_loaded_battle_reports_the_same_gains()
    {
        purse.gcash += 77;
        hero.equip.takeOffEquipToBag(EQUIP_SLOT_TYPE.EST_CLOTHES);
        var loaded = reloaded(hero);

        var gains = gainsOf(hero);
        // The gains begin with a start message, whose body follows the network header.
        Assert.Equal(77, Wire.Read<P_CB_BattleGainsStart_Ntf>(gains[0].AsSpan(Types.NETWORK_MSG_HEADER)).gcash);
        // The message ID is read as 16 bits at offset 2 of the raw bytes.
        Assert.Equal(2, gains.Count(message => BitConverter.ToUInt16(message, 2) == CS_SAVEITEM_NTF));
        Assert.Equal(gains, gainsOf(loaded));
    }

    [Fact]
    public void A_fallen_hero_revives_once_for_free_and_then_for_a_coin()
    {
        // The hero is still alive, so this revival must neither count nor take the coin.
        act(AT_REVIVE, new() { revive = new() { type = 1 } });
        Assert.Equal((0, 1), (hero.asHero().revive.getReviveTimes(), purse.rcash));

        // Type 0 is the free revival and type 1 costs a coin. The first two succeed, the third
        // finds no coin, and so the hero stays dead with two revivals counted.
        foreach (var type in (byte[])[0, 1, 1])
        {
            fall();
            run(new BattleReviveCommand(hero, type));
        }
        // The purse holds no mcash either, so this way of reviving has to fail too.
        act(AT_DIAMOND_REVIVE, new() { diamondRevive = new() });

        Assert.True(hero.isDead());
        Assert.Equal((2, 0, 0), (hero.asHero().revive.getReviveTimes(), purse.rcash, purse.mcash));
        Assert.Equal((0, 1), stored(player => (player.Wallet[CCT_RCASH], player.User.Counters.Get(Period.Day, DAILY_TYPE.DT_REVIVE))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_coin_revives_once_even_if_the_new_balance_comes_first(bool comesFirst)
    {
        server.IsPlain = comesFirst;
        // Together with the coin from the constructor this makes two: the free revival leaves x2,
        // the paid ones x1 and x0.
        arrange(player => player.Wallet.Add(CCT_RCASH, 1));
        foreach (var (type, coinsLeft) in (ReadOnlySpan<(byte, string)>)[(0, "x2"), (1, "x1"), (1, "x0")])
        {
            fall();
            run(new BattleReviveCommand(hero, type));
            Assert.False(hero.isDead());
            // The hero has to fall again because the count is read from the screen that appears
            // after a death.
            fall();
            runUntil(() => isShown(UIPaths.BATTLE_END));
            Assert.Equal(coinsLeft, text(UIPaths.BATTLE_END + "/DeadUI/ButtonGroup/ReviveButton/Count"));
        }
    }

    /// <summary>Another server may never announce it.</summary>
    [Fact]
    public void A_coin_is_spent_as_soon_as_the_hero_rises()
    {
        runUntil(() => battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE);
        fall();
        server.Distance.RoundTrip = new(300, 300);
        Requests.send(new BattleReviveCommand(hero, 1));
        runUntil(() => !hero.isDead());
        // The client already shows 0 coins while the server's wallet still holds 1, since the wait
        // ended when the hero rose and not when an answer came.
        Assert.Equal((0, 1), (character.getCharDetailData().rcash, stored(player => player.Wallet[CCT_RCASH])));
    }

    [Theory]
    [InlineData(FrameSynchr.FRAME_MODE.FM_MULTIPLE)]
    [InlineData(FrameSynchr.FRAME_MODE.FM_SINGLE)]
    public void A_revival_is_paid_back_only_if_the_hero_had_risen_before_it(FrameSynchr.FRAME_MODE mode)
    {
        needExtras();
        runUntil(() => battle.frame.getFrameMode() == mode);
        // The hero is alive here, so both the paid and the free revival come too late and must
        // leave one coin and no free revival used.
        foreach (var type in (byte[])[1, 0])
        {
            session.doReviveReq();
            act(AT_REVIVE, new() { revive = new() { type = type } });
            Assert.Equal((1, 0), payments());
        }

        sendLine("killself");
        runUntil(() => hero.isDead());
        // This revival does raise the hero, so its coin must stay spent, even after the connection
        // is cut and the hero returns.
        run(new BattleReviveCommand(hero, 1));
        server.Transact(() => player.Connection!.Close());
        runUntil(() => !isPlaying);
        awaitArrival();
        Assert.Equal((false, 0, (0, 0)), (hero.isDead(), purse.rcash, payments()));

        (int coins, int free) payments() =>
            stored(player => (player.Wallet[CCT_RCASH], player.User.Counters.Get(Period.Day, DAILY_TYPE.DT_REVIVE)));
    }

    [Fact]
    public void The_bonus_for_a_run_is_paid_once()
    {
        hero.asHero().battleDataControl.floorScore = 10_000;
        // The second summation must add nothing, so the purse ends with the reward for one.
        for (var i = 0; i < 2; i++)
        {
            Cmd_Frame.enterSummation(hero);
            settle();
        }
        goHome();

        Assert.Equal(GlobalConfigReader.getInstance().clear_reward_coins, (uint)purse.gcash);
    }

    private static List<byte[]> gainsOf(BattleUnit unit)
    {
        List<Message> messages = [];
        unit.storeBattleGain(messages);
        // Byte arrays are compared by content, which lets a test set the gains of two units side
        // by side.
        return messages.ConvertAll(message => message.copyData());
    }

    /// <summary>
    /// The creator's handle tells the hero's summons from other wildlings on the floor.
    /// </summary>
    private static List<BattleUnit> summons() =>
        unitsOf(battle).FindAll(unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_WILDLING && unit.camp.creater == hero.handle);

    private static uint summonWoundedWolf(int givenLife)
    {
        var info = UnitReader.getInstance().getAllItem().Values.First(row => row is { heroType: (byte)UNIT_TYPE.HT_WILDLING, monsterAI: not "" });
        var unit = battle.unitPool.spawnObject(info);
        unit.open();
        unit.location.enterMap(hero.location.position + VInt3.right, minDistance: 0, autoPadding: true);
        // The creator is what summons() later looks for; without it the wolf would not be found.
        unit.camp.setCreater(hero);
        unit.camp.join(CAMP_TYPE.CT_PLAYER, hero.camp.getCharacterID(), notChangeMaterial: true);
        // The given life is added before the halving. The other way round, the wolf would have
        // less than half its total and miss the range in the test.
        unit.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.MAX_HP, givenLife, percent: 0);
        unit.attribute.hp = unit.attribute.getTotalHp() / 2;
        return info.id;
    }
}
