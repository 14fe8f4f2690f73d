using brav.vrk.account.e;
using brav.vrk.battle.logic.data.e;
using brav.vrk.battle.logic.framesynchr.e;
using brav.vrk.battle.logic.net;
using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.SUMMATION_DETAIL_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

// The end of a run, a passed floor and a beaten boss.
public static partial class Cmd_Frame
{
    private const int COIN_BONUS_SCORE = 100;
    private const int DIAMOND_BONUS_SCORE = 300;

    /// <summary>Sends the hero to the result screen.</summary>
    public static void enterSummation(BattleUnit hero)
    {
        var action = ProtoC.Action.take(ActionType.AT_ENTER_SUMMATION);
        (action.body.enterSummation ??= new()).unitHandle = hero.handle;
        unitLeaveBattle.sendAction(action);
    }

    public static void onEnterSummation(Battle battle, uint frame, ProtoC.Action action)
    {
        // A repeated action must not pay the bonus again. A guild battle revives a hero who died before the action arrived.
        if (findHero(battle, action.PlayerID) is not { } unit || unit.isEnterSummation()
            || (unit.isDead() && battle.floor.isGuildBattle()))
            return;

        var hero = unit.asHero();
        var (team, results) = (hero.team.getTeam(), hero.battleDataControl);
        var hasCompleted = !unit.isDead() && battle.mapControl.isAdventureCompleted();
        if (hasCompleted || battle.floor.isPassed)
            results.updateData(SDT_FLOOR, 1, isAdd: true);
        results.countTime();
        results.updateData(SDT_MAGICGAS, hero.magicGas.gas, isAdd: false);
        results.updateData(SDT_GEMS, hero.taoismCompass.getGemSum(), isAdd: false);
        results.countTeam();

        var score = results.getTotalScore();
        hero.charDetailData.gcash += getRunBonus(score);

        // Of the other floors, the pass is reported when the hero leaves for the next one.
        if (hasCompleted && unit.isSelf())
            BattleSessionModule.getInstance().getSession().sendPassInstanceEvent(unit);

        // A team that is already opening the next floor stays together, because the departure wins.
        var isDeparting = team != null && hero.team.getTeamPrepareExitStatus() is { hasUnprepared: false, hasDeadTeammate: false };
        takeOutOfPlay(unit);
        team?.leaveTeam(unit, isAtExit: hasCompleted || isDeparting);
        if (!unit.isSelf())
            return;
        EventModule.raise<GetScoreEvent>(e =>
            (e.difficulty, e.battleFieldType, e.score) = (battle.floor.difficulty, (byte)battle.floor.getBattleFieldType(), score));
        EventModule.raise<UpdateBattleDataEvent>(e => e.handle = unit.handle);
    }

    /// <summary>Records the local hero's pass of its floor, which the server needs for the reward.</summary>
    public static void sendPass(FloorControl floor)
    {
        var action = ProtoC.Action.take(ActionType.AT_BATTLE_PASS);
        action.body.battlePass = new() { difficulty = floor.difficulty, floor = floor.currentFloor };
        FrameCommandUtils.sendAction(action);
    }

    public static void onBattlePass(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit || unit.asHero().passControl.isPassed())
            return;

        var hero = unit.asHero();
        if (battle.frame.isValidateMode() && !battle.floor.isPassed)
            hero.noteViolation("cheat pass ;");
        if (!battle.floorPassControl.checkPass(unit))
            hero.noteViolation("miss pass;");
        hero.passControl.setPass();
        if (LocalPlayer.isHero(unit.handle) && (battle.frame.isLive() || battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD))
            BattleSessionModule.getInstance().getSession().sendPassInstanceEvent(unit);
    }

    public static void onServerAddKillBossID(Battle battle, uint frame, ProtoC.Action action)
    {
        var bossID = action.body.serverAddKillBoss.bossID;
        if (battle.floor.isLobby() && findHero(battle, action.PlayerID)?.asHero().charDetailData.killBossList is { } beaten
            && !beaten.Contains(bossID))
            beaten.Add(bossID);
    }

    /// <summary>
    /// Counts the pass and the money for the objectives of the player who leaves. This can't wait until the server has booked the gains,
    /// because its answer may be lost with the connection.
    /// </summary>
    private static void countResults(Battle battle, BattleUnit unit)
    {
        // If the gains themselves were lost, the hero leaves in the same frame again.
        var isRepeated = battle.frame.currentFrame <= battle.seenFrame;
        countMoney(unit.asHero(), isRepeated);
        if (!isRepeated && battle.floor.getBattleFieldType() == BATTLEFIELD_TYPE.BFT_ADVENTURE && unit.hasWalkedOut())
            BattleSessionModule.getInstance().getSession().sendPassInstanceEvent(unit);
    }

    private static void countMoney(BattleUnit.BODY.Hero hero, bool isRepeated)
    {
        var account = GameDataCenter.getInstance().currentAccount!;
        var (earned, spent) = hero.moneyControl.getTurnover();
        var diamonds = hero.putInfo.charDetailData.mcash - hero.charDetailData.mcash;

        // The server's notices about the new balances then find no change, which would count again.
        account.updateMoney(CCT_GCASH, account.getCurrentCharDetailData()!.gcash + earned - spent);
        account.updateMoney(CCT_MCASH, account.userData.mcash - diamonds);
        if (isRepeated)
            return;
        if (earned > 0)
            EventModule.raise<GetMoneyEvent>(e => (e.count, e.type) = (earned, (byte)CCT_GCASH));
        if (spent > 0)
            EventModule.raise<SpendMoneyEvent>(e => (e.count, e.type) = (spent, (byte)CCT_GCASH));
        if (diamonds > 0)
            EventModule.raise<SpendMoneyEvent>(e => (e.count, e.type) = (diamonds, (byte)CCT_MCASH));
    }

    /// <summary>Both bonuses are paid in gold.</summary>
    private static int getRunBonus(int score)
    {
        var settings = GlobalConfigReader.getInstance();
        return (score >= COIN_BONUS_SCORE ? (int)settings.clear_reward_coins : 0)
            + (score >= DIAMOND_BONUS_SCORE ? (int)settings.clear_reward_diamonds : 0);
    }

    /// <summary>Takes back the bonus of a settled run that goes on, because the run's real end pays it again.</summary>
    private static void resumeRun(BattleUnit unit)
    {
        var hero = unit.asHero();
        hero.charDetailData.gcash -= getRunBonus(hero.battleDataControl.getTotalScore());
        unit.action.forceIdle();
    }

    private static void takeOutOfPlay(BattleUnit unit)
    {
        var current = unit.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL);
        switch (getWholeActionType(unit))
        {
            case UNIT_ACTION_TYPE.UAT_REPEL_DEAD:
                current!.body.repelDead.dead.leave = (byte)DEAD_LEAVE.DL_SUMMATION;
                break;
            case UNIT_ACTION_TYPE.UAT_DEAD:
                current!.body.dead.leave = (byte)DEAD_LEAVE.DL_SUMMATION;
                break;
            default:
                forceAction(unit, static context => context.setSummationDead());
                break;
        }
    }

    private static UNIT_ACTION_TYPE? getWholeActionType(BattleUnit unit) =>
        (UNIT_ACTION_TYPE?)unit.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL)?.type;

    private static void forceAction(BattleUnit unit, Action<ActionUseContext> choose)
    {
        using var _ = Pooled.take(out ActionUseContext context);
        choose(context);
        unit.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, context, byTemplate: false, originator: null);
    }
}
