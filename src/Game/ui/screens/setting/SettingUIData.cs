using brav.conf;
using brav.setting;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.battle;

namespace ui.uidata.setting;

/// <summary>The player's preferences, and the buttons that leave the floor or the game.</summary>
public sealed partial class SettingUIData : UIBaseData, IFrameStep
{
    /// <summary>The screen fades to this while the joystick gap is adjusted, so that the buttons behind it can be seen moving.</summary>
    private const float FADED_ALPHA = 0.3f;
    private const float FADE_SPEED = 5;
    private const float ALPHA_TOLERANCE = 0.01f;

    private static readonly (string button, string page)[] TABS =
    [
        ("TabB_Game", "Gameset"),
        ("TabB_View", "Viewset"),
        ("TabB_Sound", "Soundset"),
        ("TabB_Lang", "Langset"),
        ("TabB_KaiFa", "KaiFa"),
    ];

    private SettingBindings m_bindings;
    private GiftCodeUIComponent m_giftCodeUI;
    private int m_tab;

    /// <summary>The demanded item quality when the screen was opened. A change is sent to the battle on closing.</summary>
    private int m_currDemandQuality = -1;

    private bool isChangedJoystickGapChanged;

    void IFrameStep.OnFrame()
    {
        var target = isChangedJoystickGapChanged ? FADED_ALPHA : 1;
        var alpha = float.Lerp(m_mainPanel!.Alpha, target, Math.Min(World.Delta * FADE_SPEED, 1));
        m_mainPanel.Alpha = Math.Abs(alpha - target) < ALPHA_TOLERANCE ? target : alpha;
    }

    protected override void Initialize()
    {
        m_bindings = new SettingBindings(Node);
        m_giftCodeUI = new GiftCodeUIComponent(Node.Need("GiftCode"));
        bindTabs();
        bindGamePage();
        bindViewPage();
        bindSoundPage();
        bindLanguagePage();
        bindDeveloperPage();
        bindButtons();
        takeEvent<UseGiftCodeCommand.FinishEvent>(m_giftCodeUI.onUseGiftCodeCommandFinish);
    }

    protected override void ShowImp()
    {
        m_mainPanel!.Alpha = 1;
        isChangedJoystickGapChanged = false;
        m_currDemandQuality = GameSetting.DemandQuality;
        m_bindings.refresh();
        Node.Need<Grid>("TabButton").Reposition();
        Node.Need<Grid>("Grid").Reposition();
    }

    protected override void HideImp()
    {
        base.HideImp();
        m_giftCodeUI.hide();
        if (m_currDemandQuality != GameSetting.DemandQuality)
            sendDemandQuality(GameSetting.DemandQuality);
        PlayerConfigCenter.save();
        Preferences.Flush();
    }

    private static void sendDemandQuality(int quality)
    {
        var action = ProtoC.Action.take(ActionType.AT_CHANGE_DEMANDQUALITY);
        (action.body.changeDemandQuality ??= new()).demandQuality = (byte)quality;
        HudActions.send(action);
    }

    private void bindTabs()
    {
        m_bindings.choice(TABS.Select(tab => $"TabButton/{tab.button}"), () => m_tab, tab => m_tab = tab);
        foreach (var (index, tab) in TABS.Index())
            m_bindings.showIf(tab.page, () => m_tab == index);
        m_bindings.showIf("TabButton/TabB_Lang", static () =>
            GMConfig.Instance.isDebugChannel() || GMConfig.Instance.isOverSeaChannel());
        m_bindings.showIf("TabButton/TabB_KaiFa", static () => LocalPlayer.account?.userData.mask > 0);
    }
}
