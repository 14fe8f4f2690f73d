using brav.debug.profile;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata;

/// <summary>
/// Covers the game while it changes battles and scenes: a tip to read, the progress, and a row of small lights that tell
/// which parts of the connection and the battle are ready. It stays open all the time; show and hide it directly.
/// </summary>
public sealed partial class LoadingUIData : UIBaseData, ILateFrameStep
{
    private const int HINT_COUNT = 8;

    private static readonly Color s_on = new(1, 0.92f, 0.016f);

    private readonly LangText?[] LoadingStageDesc =
    [
        null,
        StringTable.getText("准备离开战场："),
        StringTable.getText("正在离开战场："),
        StringTable.getText("正在创建战场："),
        StringTable.getText("正在进入战场："),
        StringTable.getText("正在加载场景："),
        StringTable.getText("正在构建场景："),
        StringTable.getText("正在追溯战场："),
    ];

    private readonly Sprite[] m_hintSprites = new Sprite[HINT_COUNT];
    private BackBattleComponent m_backBattleComponent;
    private Label m_loadingtip;
    private Label m_tipauthor;
    private uint m_currTipId;
    private LoadingStage m_loadingStage;

    public void OnLateFrame()
    {
        updateHintInfo();
        updateProgressInfo();
    }

    /// <summary>Draws another tip.</summary>
    public void updateTipInfo()
    {
        if (LoadingTipInfoReader.getInstance().getRandomItem() is not { } tip || tip.id == m_currTipId)
            return;
        m_currTipId = tip.id;
        m_loadingtip.Text = tip.content;
        m_tipauthor.Text = tip.author;
    }

    public void updateHintInfo()
    {
        var battle = LocalPlayer.battle;
        setSpriteState(0, BattleSessionModule.getInstance().getSession().getLinkState() == SessionC.LINK_STATE.LS_CONNECTED);
        setSpriteState(1, LocalPlayer.account is { isLogin: true });
        setSpriteState(2, battle?.frame?.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD);
        setSpriteState(3, battle?.frame?.isRunning() == true);
        setSpriteState(4, CommandModule.getInstance().hasCommand());
        setSpriteState(5, AssetsCommandModule.getInstance().hasCommand());
        setSpriteState(6, battle != null && hasLocalHero(battle));
    }

    public void updateProgressInfo()
    {
        var (stage, progress) = LoadingProgress.read();
        if (stage != m_loadingStage)
        {
            m_backBattleComponent.setActive(true);
            m_backBattleComponent.setText(LoadingStageDesc[(int)stage]!);
            m_loadingStage = stage;
        }
        if (progress == 1 && ProfileModule.getInstance().profileFlag)
            writeProfile();
        m_backBattleComponent.updateProgress(progress);
    }

    protected override void Initialize()
    {
        m_backBattleComponent = new BackBattleComponent(Node.Need("BackBattle"));
        m_loadingtip = Node.Need<Label>("Word");
        m_tipauthor = Node.Need<Label>("Word/PlayerName");
        var hints = Node.Need("Grid");
        for (var i = 0; i < HINT_COUNT; i++)
        {
            var hint = hints.GetChild(i) ?? hints.Need(i.ToString());
            if (hint.Get<Tween>() is { } tween)
                tween.Enabled = false;
            m_hintSprites[i] = hint.Need<Sprite>();
        }
    }

    protected override void ShowImp()
    {
        GC.Collect();
        CommonUIModule.getInstance().getUIData<BottomTipInfoUIData>()?.clearTipData();
        updateTipInfo();
        m_backBattleComponent.setActive(false);
        m_loadingStage = LoadingStage.None;
    }

    protected override void HideImp() { }

    private static bool hasLocalHero(Battle battle) =>
        battle.playerControl?.getLocalPlayerBattleUnit() is { } hero
        && hero.handle == battle.playerControl.findUnitHandeByUserID(battle.localPlayerID);

    private static void writeProfile()
    {
        var battle = LocalPlayer.battle;
        var state = battle == null
            ? "battle is null"
            : "battle:{0} battleReady:{1} frame {2} readyFrame {3} ".format(
                battle.id, battle.requestedReady, battle.frame.getCurrentFrame(), battle.frame.getReadyFrame());
        ProfileModule.getInstance().addLog(PROFILE_TYPE.PT_CLIENTLOG, "loading {0} ", state);
    }

    private void setSpriteState(int index, bool on) => m_hintSprites[index].Color = on ? s_on : Color.White;

    /// <summary>The stage's name, a bar and a number.</summary>
    private sealed class BackBattleComponent(Node go)
    {
        private readonly Label m_progress = go.Need<Label>("Label/Progress");
        private readonly Slider m_slider = go.Need<Slider>("Slider");
        private readonly Label m_label = go.Need<Label>("Label");

        public void setActive(bool active) => go.Active = active;

        public void setText(string? text) => m_label.Text = text;

        public void updateProgress(float progress)
        {
            m_slider.Value = progress;
            Span<char> text = stackalloc char[16];
            text.TryWrite($"{(int)(progress * 100)}/100", out var length);
            m_progress.SetText(text[..length]);
        }
    }
}
