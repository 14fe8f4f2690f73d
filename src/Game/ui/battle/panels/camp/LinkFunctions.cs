using brav.conf;
using brav.localization;
using brav.vrk.account;
using brav.vrk.battle.logic.activity;
using brav.vrk.pay;
using brav.vrk.quest.etc;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>
/// The camp's shortcuts to other screens. They and their red dots are refreshed when the HUD is switched on, and the mail's dot in
/// every frame, because mail comes at any time.
/// </summary>
public sealed partial class LinkFunctions
{
    private const string STRIP = "scrollview/Group/bg1/Grid/";
    private const int GONGLVE_UPDATE_TIME = 900;
    private const int FORGE_LEVEL = 5;

    /// <summary>The last version of the application that has no community.</summary>
    private static readonly AppVersion s_communityVersion = new("2.0.11");

    private readonly Node m_gameObject;
    private readonly Link m_mall;
    private readonly Link m_mail;
    private readonly Link m_teleport;
    private readonly Link m_firstPay;
    private readonly Link m_community;
    private readonly Link m_monthCard;
    private readonly Link m_handBook;
    private readonly Link m_guild;
    private readonly Link m_magicBlocks;
    private readonly Link m_forge;
    private readonly Label m_teleport_lbl;
    private readonly FUITexture m_yuekaTexture;
    private readonly Grid[] m_grids;
    private readonly FoldStrip m_strip;
    private readonly List<OpenTargetActivity> m_activityComponents = [];
    private int m_lastupdateGonglveTime;
    private int m_region = -1;

    public LinkFunctions(Node go)
    {
        m_gameObject = go;
        m_mall = link("Grid/Shangcheng", openMall);
        m_mail = link("Grid/Youjian", () => openOverlay(UIPaths.MAIL));
        m_teleport = link("Grid/Chuansong", teleport);
        m_firstPay = link("Grid1/FirstChong", openFirstPay);
        m_monthCard = link("Grid1/Yueka", () => Requests.send(new LoadRealMonthCardCommand(true)));
        m_handBook = link("Grid1/Tujian", () => openOverlay(UIPaths.HANDBOOK));
        m_guild = link("Grid1/Gonghui", () => openOverlay(UIPaths.GUILD));
        m_community = link(STRIP + "Gonglve", SarvidoSdkManager.openMicroCommunity);
        m_magicBlocks = link(STRIP + "Mokuai", openMagicBlocks);
        m_forge = link(STRIP + "Dazao", openForge);
        link("Grid/AllRank", () => openOverlay(UIPaths.ALL_RANK));

        m_teleport_lbl = go.Need<Label>("Grid/Chuansong/Name");
        m_yuekaTexture = go.Need<FUITexture>("Grid1/Yueka/Icon");
        m_grids = [go.Need<Grid>("Grid"), go.Need<Grid>("Grid1")];
        m_strip = new FoldStrip(go.Need("scrollview"));
        go.GetAllBelow(m_activityComponents);
        m_guild.show(false);
        m_community.show(showGonglve());

        Link link(string path, Action onTap) => new(go.OnClick(path, onTap));
    }

    public void setActive(bool active) => m_gameObject.Active = active;

    public void open()
    {
        foreach (var entrance in m_activityComponents)
            if (entrance.updateVisible())
                entrance.updateActivityRedPoint();

        var hero = LocalPlayer.hero;
        m_magicBlocks.show(LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_MOKUAI_MOPING));
        m_forge.show(hero?.asHero().charDetailData.level >= FORGE_LEVEL);
        m_firstPay.show(isFirstPayOpen());
        if (hero != null && UIModule.getInstance().debugMode == BaseUIModule.DEBUG_MODE.OFF)
            updateUnlockedLinks(hero);
        if (LocalPlayer.account is { } account)
            updateRedDots(account);
        updateCommunityDot();

        m_strip.open();
        localize();
        foreach (var grid in m_grids)
            grid.Reposition();
    }

    public void update()
    {
        m_mail.mark(LocalPlayer.account?.mailControl.hasNewMail() == true);
        if (m_region != LocalizationConfigure.region)
            localize();
    }

    private static bool showGonglve() =>
        (GMConfig.Instance.patchConfig.min_app_version >= s_communityVersion || Config.APP_VERSION > s_communityVersion)
        && GMConfig.Instance.isSarvidoChannel();

    private static bool isFirstPayOpen() =>
        LocalPlayer.account?.activityControl.getFirstPayData()?.m_data.body.quest?.questList is [var questID, ..]
        && QuestReader.getInstance().getItem(questID) != null
        && LocalPlayer.character?.quest.findQuest(questID)?.isFinish() == false;

    private void localize()
    {
        m_teleport_lbl.SetText(StringTable.getText(checkInLobby() ? "回声港" : "主城").getText());
        if (m_region == LocalizationConfigure.region)
            return;
        m_region = LocalizationConfigure.region;
        m_yuekaTexture.assetPath = $"UI/Texture/yueka/{m_region}/yueka";
    }

    private void updateUnlockedLinks(BattleUnit hero)
    {
        m_teleport.show(hero.conditionControl.checkPassNormal());
        if (LocalPlayer.account is { } account)
            m_guild.show(account.guildControl.checkLevelCondition() && GMConfig.Instance.showGuilde());
    }

    private void updateRedDots(Account account)
    {
        var cards = account.realMonthCardControl;
        var guild = account.guildControl;
        m_mall.mark(account.activityControl.getActiveShoppingMallShopList()?.Exists(hasFreeCommodity) == true);
        m_monthCard.mark(cards.canTakeAnyReward());
        m_handBook.mark(account.handbookControl.checkHaveNeedUnlockItem());
        m_guild.mark(
            guild.checkHaveMyGuild() && (guild.checkDonateNotice() || guild.checkCanGuildSign() || guild.checkGuildBattleNotice()));

        bool hasFreeCommodity(ActivityData shop) =>
            shop.m_data != null && account.shopControl.hasFreeCommodity(shop.m_data.body.shop.shopID);
    }

    private void updateCommunityDot()
    {
        if (time.now() - m_lastupdateGonglveTime <= GONGLVE_UPDATE_TIME)
        {
            m_community.mark(SarvidoSdkManager.showMicroCommunityRedPoint());
            return;
        }
        m_lastupdateGonglveTime = time.now();
        SarvidoSdkManager.requestMicroCommunityRedPoint();
    }

    private readonly struct Link(Node button)
    {
        public void show(bool isShown) => button.Active = isShown;

        public void mark(bool hasNews) => button.Need("Red").Active = hasNews;
    }
}
