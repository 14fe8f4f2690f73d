using brav;
using brav.core;
using brav.ui;
using brav.vrk.account.e;
using brav.vrk.amulet;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.bopi.e;
using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.team.e;
using brav.vrk.battle.perform.quest.e;
using brav.vrk.handbook.e;
using brav.vrk.item;
using brav.vrk.mokuai.e;
using brav.vrk.quest;
using game.ui.samples;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.DRAWING_CONDITION_TYPE;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;
using static TestObjectives;

namespace Game.Tests.game.quest;

public sealed class ObjectiveTests : ScreenTest
{
    private const uint WOLF = 1001;

    public ObjectiveTests()
    {
        SamplePlayer.inCamp();
        QuestEventModule.getInstance().start();
    }

    private static BattleUnit hero => LocalPlayer.hero!;

    [Fact]
    public void Only_successful_events_that_meet_the_conditions_count()
    {
        QuestParam ranks = condition(QPT_RAID_RANK, new() { raidRank = new() { value = 3 } });
        QuestParam wolves = condition(QPT_UNIT_ID, new() { unitID = new() { value = WOLF } });
        QuestParam alone = condition(QPT_TEAM, new() { team = new() { value = 1 } });
        QuestParam inTeam = condition(QPT_TEAM, new() { team = new() { value = 0 } });
        QuestParam hunts = condition(QPT_BATTLEFIELD_TYPE, new() { battleType = new() { value = (byte)BATTLEFIELD_TYPE.BFT_HUNT } });
        QuestParam firstMode = condition(QPT_BATTLEFIELD_TYPE, new() { battleType = new() });
        Item weapon = hero.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)!;
        (QuestObjectType type, QuestParam[] conditions, EventBase occurrence, uint progress)[] cases =
        [
            (QOT_GET_MONEY, [], new GetMoneyEvent { count = 70 }, 70),
            (QOT_GET_MONEY, [], new GetMoneyEvent { count = 70, type = 1 }, 0),
            (QOT_GET_RAID_RANK, [ranks], new GetRaidRankEvent { rank = 3 }, 1),
            (QOT_GET_RAID_RANK, [ranks], new GetRaidRankEvent { rank = 4 }, 0),
            (QOT_KILL_UNIT, [wolves], new KillMonsterEvent { monsterID = WOLF }, 1),
            (QOT_KILL_UNIT, [wolves], new KillMonsterEvent { monsterID = WOLF + 1 }, 0),
            (QOT_OPEN_TREASURE, [], new OpenTreasureEvent { unitHandle = hero.handle }, 0),
            (QOT_INSTANCEPASS, [alone], new PassInstanceEvent(), 1),
            (QOT_INSTANCEPASS, [inTeam], new PassInstanceEvent(), 0),
            (QOT_JOIN_TEAM, [hunts], joinHunt(isFromRoom: true), 1),
            (QOT_JOIN_TEAM, [firstMode], joinHunt(isFromRoom: true), 1),
            (QOT_JOIN_TEAM, [firstMode], joinHunt(isFromRoom: false), 0),
            (QOT_GET_ITEM, [], new GetItemEvent { item = weapon, unit = hero }, 1),
            (QOT_FINISH_QUEST, [], new CompleteEvent { type = (byte)QuestType.QT_DAILY }, 1),
            (QOT_FINISH_QUEST, [], new CompleteEvent { type = (byte)QuestType.QT_WEEKLY }, 0),
            (QOT_GET_BOPI, [], new BoPiUpdateCountEvent { handle = hero.handle, changeCount = -1 }, 0),
            (QOT_GET_BOPI, [], new BoPiUpdateCountEvent { handle = Handle.INVALID, changeCount = 3 }, 0),
            (QOT_INTENSIFY, [], new AffixLevelUpEvent { item = weapon }, 1),
            (QOT_INTENSIFY, [], new AffixLevelUpEvent { item = weapon, code = 1 }, 0),
            (QOT_INHERITAFFIX, [], new AffixInheritEvent { code = 1 }, 0),
            (QOT_MOKUAI_EXCHANGE, [], new ExchangeMokuaiEvent { code = 1 }, 0),
            (QOT_HANDBOOK_UNLOCK, [], new FinishUnlockEvent { code = 1 }, 0),
        ];
        foreach (var (index, (type, conditions, occurrence, progress)) in cases.Index())
        {
            QuestObject objective = enable(type, goal: 100, conditions);
            raise(occurrence);
            Assert.Equal((index, progress), (index, objective.getProgress()));
            objective.disable();
        }

        static JointeamEvent joinHunt(bool isFromRoom) => new() { battleFieldType = (byte)BATTLEFIELD_TYPE.BFT_HUNT, isFromRoom = isFromRoom };
    }

    [Fact]
    public void A_kill_is_not_unhurt_if_the_hero_was_hit_during_the_fight()
    {
        QuestObject objective = enable(QOT_KILL_UNIT, goal: 5, condition(QPT_HERO_NOHURT, new() { noHurt = new() }));
        raise(new QuestDamageEvent { active = true, handle = hero.handle });
        raise(new QuestDamageEvent { active = false });
        raise(new KillMonsterEvent { handle = hero.handle });
        Assert.Equal(0u, objective.getProgress());

        raise(new KillMonsterEvent { handle = hero.handle });
        Assert.Equal(1u, objective.getProgress());
    }

    [Fact]
    public void A_refresh_evaluates_states_and_a_recharge_counts_from_its_first_total()
    {
        var purchases = new PayData { productID = "1", times = 4 };
        SamplePlayer.account.paycontrol.rechargeRecords = [purchases];
        QuestObject reached = enable(QOT_LEVEL, SamplePlayer.LEVEL), ahead = enable(QOT_LEVEL, 30), recharge = enable(QOT_RECHARGE_ITEM, 2);
        QuestEventModule.getInstance().refresh();
        Assert.Equal((true, false, SamplePlayer.LEVEL), (reached.isFinish(), ahead.isFinish(), (ushort)ahead.getProgress()));
        Assert.Equal(0u, recharge.getProgress());

        purchases.times += 2;
        QuestEventModule.getInstance().refresh();
        Assert.Equal((2u, true), (recharge.getProgress(), recharge.isFinish()));
    }

    [Fact]
    public void Every_chip_of_a_stack_is_owned()
    {
        const int RED_CHIP = 3101;
        Item stack = ItemManager.createAmuletChipItem(RED_CHIP, level: 1, hero.getBattle().randomGenerator)!;
        (stack.pos, stack.count) = (AmuletControl.FIRST_BAG_POS, 9);
        QuestObject chips = enable(QOT_HAVE_CHIP, goal: 20);
        SamplePlayer.account.amuletControl.setChipItem(stack);
        QuestEventModule.getInstance().refresh();
        Assert.Equal(9u, chips.getProgress());
    }

    [Fact]
    public void A_daily_quest_expires_at_midnight()
    {
        SamplePlayer.character.quest.debugAddQuest(1);
        Quest quest = SamplePlayer.character.quest.findQuest(1)!;
        quest.objects[0].finish();
        time.reset(quest.deadline - 1, time.timeZone);
        Assert.True(quest.isFinish());
        time.reset(quest.deadline, time.timeZone);
        Assert.False(quest.isFinish());
        Assert.Equal(time.beginOfDay(time.now()), time.now());
    }

    [Fact]
    public void Quests_stop_listening_when_they_are_finished_or_reloaded()
    {
        const uint WEEKLY_KILLS = 11;
        QuestControl quests = SamplePlayer.character.quest;
        HashSet<QuestObject> listeners = QuestEventModule.getInstance().getListeners(new KillMonsterEvent())!;
        quests.debugAddQuest(1);
        quests.debugAddQuest(WEEKLY_KILLS);
        quests.finishQuest(WEEKLY_KILLS);
        Assert.Single(listeners);
        Assert.Equal([WEEKLY_KILLS], quests.getQuestLogs());

        quests.reset();
        Assert.Empty(listeners);
    }

    [Fact]
    public void Conditions_are_checked_against_the_account_and_described_line_by_line()
    {
        var checker = SamplePlayer.account.accountConditionCheckControl;
        SamplePlayer.account.userData.maxLevel = 29;
        Assert.False(checker.checkCondition(detail(DCT_LEVEL, 30)));
        Assert.True(checker.checkCondition(detail(DCT_LEVEL, 29)));
        Assert.True(SamplePlayer.character.conditionCheckControl.checkCondition(detail(DCT_LEVEL, SamplePlayer.LEVEL)));
        Assert.Equal(
            "等级达到 : 10\n到达层数 : 3",
            checker.buildConditionString([detail(DCT_KILLALL, 0), detail(DCT_LEVEL, 10), detail(DCT_NONE, 0), detail(DCT_REACH_FLOOR, 3)]));

        static ConditionDetail detail(DRAWING_CONDITION_TYPE kind, int value) =>
            new() { conditionType = (int)kind, conditionValue = value, validate = true };
    }

    private static QuestParam condition(QuestParamType kind, QuestParam.BODY body) => new() { type = (ushort)kind, body = body };
}
