using Assets.Scripts.game.ui.uidata.dialogue;
using brav.conf;
using brav.setting;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.activity;

namespace game.ui.uidata.battle;

/// <summary>The banner that greets the player in the camp, once a day.</summary>
public sealed class AdvertisementComponent
{
    private const int NO_ACTIVITY = -1;

    private readonly Node m_gameObject;
    private readonly AsyncImageDownload m_advertisement_bg;
    private readonly Node m_jump_btn;

    public AdvertisementComponent(Node go)
    {
        m_gameObject = go;
        m_advertisement_bg = go.Need<AsyncImageDownload>("Ad_bg/Ad_bg");
        m_jump_btn = go.OnClick("Jump_btn", jump);
        go.OnClick("Know_btn", dismiss);
    }

    public bool getState() => m_gameObject.Active;

    public void setActive(bool active) => m_gameObject.Active = active;

    public void tryShow(Battle battle)
    {
        var config = GMConfig.Instance;
        setActive(battle.floor.isLobby() && !string.IsNullOrEmpty(config.banner_url)
            && !time.isToday(GameSetting.AdvertisementTimestamp));
        if (!getState())
            return;

        var hasReturned = LocalPlayer.account?.userData?.tmpShowBanner == true;
        m_advertisement_bg.remotePath = hasReturned ? GlobalConfigReader.getInstance().tmp_back_banner : config.banner_url;
        m_jump_btn.Active = config.activityClassify != NO_ACTIVITY;
    }

    private void dismiss()
    {
        setActive(false);
        GameSetting.AdvertisementTimestamp = time.now();
    }

    private void jump()
    {
        if (LocalPlayer.account is not { } account)
            return;
        var classify = (byte)GMConfig.Instance.activityClassify;
        if (!account.activityControl.hasRunning(classify))
        {
            Toast.middle(DialogueStringTable.CurrentNoActivity, ToastLength.Long);
            return;
        }
        dismiss();
        UIModule.getInstance().openOverlay(UIPaths.ACTIVITY, new ActivityUIData.Param(classify, 0));
    }
}
