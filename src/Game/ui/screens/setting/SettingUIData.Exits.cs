using brav.conf;
using brav.vrk.battle.logic.framesynchr.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace ui.uidata.setting;

// The buttons that all pages share.
public sealed partial class SettingUIData
{
    private const int SECONDS_PER_MINUTE = 60;

    private static readonly EQUIP_SLOT_TYPE[] VISIBLE_SLOTS = [EST_CLOTHES, EST_HEAD, EST_MAIN_WEAPON, EST_ASSISTANT_WEAPON];

    private static void refuse(string? reason) => Toast.middle(reason, ToastLength.Long);

    /// <summary>Starts with a warning if the run is still too short to earn its time score.</summary>
    private static string? getGoHomeQuestion(Battle battle)
    {
        string? question = SettingStringTable.SettingGoHome;
        if (!battle.floor.isNormalLevel() || LocalPlayer.hero?.asHero().battleDataControl is not { } run)
            return question;

        if (battle.frame.toSeconds(run.getPlayedFrames()) >= run.getMinBattleSeconds())
            return question;
        var minutes = run.getMinBattleSeconds() / SECONDS_PER_MINUTE;
        return $"{SettingStringTable.SettingGoHomeWarning.format(minutes)}\n{question}";
    }

    private static void onClickExit()
    {
        if (LocalPlayer.battle is not { floor: var floor })
            return;
        if (!floor.isLobby())
        {
            refuse(SettingStringTable.SettingGoHomeFirst);
            return;
        }

        var character = LocalPlayer.character!;
        character.resetLog();
        if (LocalPlayer.hero?.equip is { } equip)
            foreach (var slot in VISIBLE_SLOTS)
                character.charData.updateCharEquipData(slot, equip.isSlotValid(slot), equip.getEquip(slot));
        character.charData.updateMaxFloor(floor.difficulty, (int)floor.currentFloor);
        Cmd_Frame.unitLeaveBattle.backToSelectChar();
    }

    private static void onClickQuit()
    {
        if (SarvidoSdk.Instance.GetProperties(PropEnum.exitGame) == "0")
            quit();
        else
            CommitTip.confirm(SettingStringTable.SettingExitCommit, quit);

        static void quit() => SarvidoSdk.Instance.Quit(static _ => Platform.IsQuitting = true);
    }

    private void bindButtons()
    {
        var config = GMConfig.Instance;
        Node.OnClick("Close", closeSelf);
        Node.OnClick("Grid/Back", onClickBack);
        Node.OnClick("Grid/Exit", onClickExit);
        Node.OnClick("Grid/Quit", onClickQuit);
        Node.OnClick("Grid/Kefu", static () => SarvidoSdk.Instance.Helper());
        Node.OnClick("Grid/Center", static () => SarvidoSdk.Instance.AccountCenter());
        Node.OnClick("Grid/Gift", m_giftCodeUI.show);
        Node.OnClick("Privacy/Button", static () => SarvidoSdk.Instance.ShowPrivacy());
        m_bindings.showIf("Grid/Kefu", config.isSarvidoChannel);
        m_bindings.showIf("Grid/Center", () => config.isSarvidoChannel() || config.isOverSeaChannel());
        m_bindings.showIf("Grid/Gift", () => config.showGift);
    }

    private void onClickBack()
    {
        if (LocalPlayer.battle is not { floor: var floor } battle)
            return;
        if (floor.isNoviceLevel())
            refuse(SettingStringTable.SettingNovice);
        else if (floor.isLobby() && !floor.isEchoHarbor())
            refuse(SettingStringTable.SettingAlreadyHome);
        else
            CommitTip.confirm(getGoHomeQuestion(battle), goHome);
    }

    private void goHome()
    {
        if (!shown || LocalPlayer.battle is not { } battle)
            return;
        if (battle.floor.isTeamRoom() || battle.floor.isEchoHarbor())
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        else
            LocalPlayer.hero?.tryEnterSummation();
    }
}
