using brav.vrk.battle.logic.money.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;

namespace brav.vrk.battle.logic.framesynchr.command;

// The server's changes to a hero's money and growth. They affect the battle, so every peer applies them.
public static partial class Cmd_Frame
{
    public static void onServerUpdateIncreaseData(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;

        var points = action.body.serverUpdateIncreaseData.increaseData;
        if (points is not { strength: 0, legerity: 0, intellect: 0, physique: 0 })
        {
            unit.asHero().attributeIncrease.setData(points);
            unit.attribute.setDuty();
            return;
        }

        unit.asHero().attributeIncrease.clearIncrease();
        if (unit.shouldSaveDB())
            EventModule.raise<ResetAttrEvent>(static e => (e.success, e.code) = (true, 0));
    }

    public static void onServerUpdateUnitMoney(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;

        var (update, purse) = (action.body.serverUpdateUnitMoney, unit.asHero().charDetailData);
        if (update.type == (byte)CHARACTER_CASH_TYPE.CCT_GCASH)
            unit.asHero().moneyControl.initGCash = purse.gcash = update.value;
        else if (update.type == (byte)CHARACTER_CASH_TYPE.CCT_RCASH)
            purse.rcash = update.value;
        MoneyChangeEvent.raise(unit);
    }

    public static void onServerUpdateUnitMopanCell(Battle battle, uint frame, ProtoC.Action action)
    {
        var cell = action.body.serverUpdateUnitMopan.mopanCell;
        var block = string.IsNullOrEmpty(cell.item?.uuid) ? null : cell.item;
        changeGrowth(battle, action, hero => hero.mopan.setMokuai(block, cell.x, cell.y));
    }

    public static void onServerUpdateBattleExtractor(Battle battle, uint frame, ProtoC.Action action) =>
        battle.getControl<BattleExtractorControl>()?.updateLevel((int)action.PlayerID, action.body.serverUpdateBattleExtractor.level);

    public static void onServerUpdateUnitHandBook(Battle battle, uint frame, ProtoC.Action action) =>
        changeGrowth(battle, action, hero => hero.handbook.addExp(action.body.serverUpdateUnitHandBook.addExp));

    public static void onServerUseTalentTree(Battle battle, uint frame, ProtoC.Action action)
    {
        var tree = action.body.serverUseTalent;
        changeGrowth(battle, action, hero => hero.talent.useTalentTree((uint)(tree.treeIndex + 1), tree.dataList));
    }

    public static void onServerTalentLevelUp(Battle battle, uint frame, ProtoC.Action action) =>
        changeGrowth(battle, action, hero => hero.talent.levelup(action.body.serverTalentLevelUp.data));

    public static void onServerResetTalent(Battle battle, uint frame, ProtoC.Action action) =>
        changeGrowth(battle, action, static hero => hero.talent.reset());

    public static void onGuildSkillLevelUp(Battle battle, uint frame, ProtoC.Action action) => changeGrowth(battle, action, hero =>
    {
        hero.guild.changeSingleSkill(action.body.serverGuildSkillLevelUp.data);
        hero.guild.startDuty();
    });

    public static void onReName(Battle battle, uint frame, ProtoC.Action action)
    {
        if (battle.floor.isLobby() && findHero(battle, action.PlayerID) is { } unit)
            unit.asHero().charDetailData.nickname = action.body.serverReName.name;
    }

    /// <summary>The server has settled the player's last battle, so the rewards that waited for that can be taken.</summary>
    public static void onServerUnlockPlayer(Battle battle, uint frame, ProtoC.Action action)
    {
        battle.validate.unlockPlayer(action.PlayerID);
        if (findHero(battle, action.PlayerID)?.shouldSaveDB() != true
            || GameDataCenter.getInstance() is not { currentAccount: { } account, currentCharacter: { } character })
            return;

        if (account.huntingControl.hasReward())
            account.huntingControl.takeReward();
        if (account.activityInstance.hasReward())
            account.activityInstance.takeReward();
        account.mpraidControl.queueRewardPopup(character.item, offersRedraw: false);
        account.mailControl.autoTakeRechargeMail();
        AssetsCommandModule.getInstance().addCommand(new UIFinishGetRewardCommand());
    }

    private static void changeGrowth(Battle battle, ProtoC.Action action, Action<BattleUnit.BODY.Hero> change)
    {
        if (findHero(battle, action.PlayerID) is not { } unit)
            return;
        change(unit.asHero());
        unit.attribute.setDuty();
    }
}
