using brav.vrk.battle.logic.framesynchr.command;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.taoismCompass;

namespace game.ui.uidata.battle;

/// <summary>What using an event, an altar, a mechanism or another hero does, by its HUD or by the interaction button.</summary>
public static partial class EventHUDUtils
{
    private static UIModule screens => UIModule.getInstance();

    public static void use(BattleUnit hero, BattleUnit unit)
    {
        switch ((UNIT_TYPE)unit.type)
        {
            case UNIT_TYPE.HT_EVENT when unit.isExit():
                useExit(hero, unit);
                break;
            case UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS:
                if (checkWarningCondition(hero, unit) && BattleUIUtils.checkTaoismCompass(hero, unit))
                    screens.openOverlay(UIPaths.COMPASS_ALTAR, new TaoismCompassUIData.Params(unit.handle, openRevert: false));
                break;
            case UNIT_TYPE.HT_ALTAR_SOUL:
                if (checkWarningCondition(hero, unit))
                    screens.openOverlay(UIPaths.BAG, new BagUIData.BagUIDataParams(BagUIData.DetailType.SoulAltar, unit));
                break;
            case UNIT_TYPE.HT_ALTAR_CURSE:
                if (checkWarningCondition(hero, unit))
                    handleAltarCurse(hero, unit);
                break;
            case UNIT_TYPE.HT_EVENT:
                if (checkWarningCondition(hero, unit))
                    trigger(unit);
                break;
            case UNIT_TYPE.HT_HERO:
                if (inviteFriend(unit))
                    trigger(unit);
                break;
            case UNIT_TYPE.HT_TWO_SIDE_MECHANISM when unit.isSleep():
                break;
            default:
                trigger(unit);
                break;
        }
    }

    /// <summary>Whether a condition keeps the unit asleep.</summary>
    public static bool isSealed(BattleUnit unit) =>
        unit.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_SLEEP);

    /// <summary>Returns whether the unit may be used now. If a condition still locks it, sends that condition's warning.</summary>
    public static bool checkWarningCondition(BattleUnit hero, BattleUnit unit)
    {
        if (!isSealed(unit))
            return true;
        if (unit.warningControl?.getConditionInfo() is { } gate)
            HudActions.warning(unit, hero, gate);
        return false;
    }

    /// <summary>Accepts the other hero's invitation if there is one. Returns true if the caller should invite that hero.</summary>
    public static bool inviteFriend(BattleUnit other)
    {
        if (other.isDead())
            return true;
        if (other.getBattle().floor.isGuildBattle())
            return false;
        if (LocalPlayer.hero is { } hero && !hero.isDead() && hero.asHero().team.findInvitation(other.handle) >= 0)
        {
            Cmd_Frame.sendInviteCommand(hero.handle, other.handle, BattleTeamControl.ErrorCode.ACCEPT);
            return false;
        }
        Toast.middle(StringTable.getText("邀请已发出"));
        return true;
    }

    public static void handleAltarCurse(BattleUnit hero, BattleUnit altar) =>
        screens.openOverlay(UIPaths.CURSE_ALTAR, altar.handle);

    private static void trigger(BattleUnit unit) => Cmd_Frame.sendTriggerEvent(unit.handle, hasTeam: false);
}
