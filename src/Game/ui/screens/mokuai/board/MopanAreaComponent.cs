/*
 * Runs the board tab by passing the current board to the board view and the attribute sum, and
 * then refreshing the plan buttons. Showing the tab and calling reloadMopan take the same path,
 * while presetPlanChanged refreshes the plans alone.
 */
using brav.conf;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mokuai;

/// <summary>The board tab: the board, its plans and the sum of its attributes.</summary>
internal sealed class MopanAreaComponent : MokuaiPanel
{
    /// <summary>The bottle level from which the guide page for advanced players opens.</summary>
    private const int ADVANCED_BOTTLE_LEVEL = 10;

    private readonly Mopan m_mopan;
    private readonly MopanAttrPanel m_mokuaiAttrPanel;
    private readonly MopanPresetPlanComponent m_mopanPresetCom;

    /// <param name="onClickCell">Gets the uuid of a tapped block.</param>
    public MopanAreaComponent(Node go, Action<string> onClickCell) : base(go, GuideFlag.MOPAN_GUIDE)
    {
        m_mopan = new(go.Need("Mopan"), onClickCell);
        m_mokuaiAttrPanel = new(go.Need("MoPaninfo_bg"));
        m_mopanPresetCom = new(go.Need("PresetPlan"));
        go.OnClick("GuideBtn", onOpenMoPanGuide);
    }

    public void reloadMopan()
    {
        // Without board data or a character the three parts keep what they last showed.
        if (MokuaiUIData.getMopanControl() is not { } board || LocalPlayer.character is not { } character)
            return;
        m_mopan.reload(board, character.mokuaiControl);
        m_mokuaiAttrPanel.setAttributes(board);
        presetPlanChanged();
    }

    public void presetPlanChanged() => m_mopanPresetCom.setupUI();

    public void setMopanValidateArea(bool active) => m_mopan.setValidateArea(active);

    protected override void showImp() => reloadMopan();

    private static void onOpenMoPanGuide()
    {
        var config = GlobalConfigReader.getInstance();
        if (MokuaiUIUtils.magicBottle is not { } bottle)
            return;
        // Level 9 opens the low page and level 10 the high one. A player without a bottle has no
        // level to choose by, so nothing opens.
        var address = bottle.body.magicBottle.level < ADVANCED_BOTTLE_LEVEL ? config.mopan_guide_low : config.mopan_guide_high;
        Browser.Open(GMConfig.resolveAddress(address));
    }
}
