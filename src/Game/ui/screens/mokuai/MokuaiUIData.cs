using brav.vrk.battle.perform.common;
using brav.vrk.mokuai;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using static game.ui.uidata.mokuai.MokuaiUIData.MKU_DetailType;

namespace game.ui.uidata.mokuai;

/// <summary>The magic blocks: seven tabs on the left, beside one list of the player's blocks.</summary>
public sealed partial class MokuaiUIData : UIBaseData, IFrameStep
{
    [RowOf<ExchangeMokuaiInfo>] public const uint NORMAL_EXTRACTOR_ID = 1;
    [RowOf<ExchangeMokuaiInfo>] public const uint TUTORIAL_EXTRACTOR_ID = 2;

    /// <summary>By <see cref="MKU_DetailType"/>.</summary>
    private static readonly string[] s_tabNames = ["Extractor", "Mopan", "Jianshe", "Moping", "Mokuai", "Jiesuo", "Chongzhu"];

    private readonly MokuaiCondition m_mokuaiCondition = new();
    private List<MokuaiItemData> m_mokuaiDataList = [];
    private MKU_DetailType m_currDetailType = Count;
    private bool m_isChoosingMaterials;

    private Toggle[] m_tabButtons;
    private MokuaiPanel[] m_panels;
    private MokuaiBagComponent m_mokuaiBagComponent;
    private ExtractorComponent m_extractorComponent;
    private MopanAreaComponent m_mopanAreaComponent;
    private JiansheAreaComponent m_jiansheAreaComponent;
    private MopingLevelUpComponent m_mopingLevelUpComponent;
    private MokuaiLevelUpComponent m_mokuaiLevelUpComponent;
    private MokuaiUnlockComponent m_mokuaiUnlockComponent;
    private MoKuaiChongzhuComponent m_mokuaiChongzhuComponent;

    /// <summary>Returns the local hero's board, or null outside a battle.</summary>
    public static MopanControl? getMopanControl() => LocalPlayer.hero?.asHero().mopan;

    /// <summary>Returns the row of the exchange table that draws are made from.</summary>
    public static uint getExtractorID() =>
        LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_MOKUAI_EXTRACTOR_EXCHANGE) ? NORMAL_EXTRACTOR_ID : TUTORIAL_EXTRACTOR_ID;

    public void switchMode(MKU_DetailType type)
    {
        if (type == m_currDetailType)
            return;
        m_currDetailType = type;
        m_mokuaiCondition.reset();
        m_isChoosingMaterials = false;
        selectTabButton(type);
        foreach (MokuaiPanel panel in m_panels)
            panel.hide();
        m_panels.ElementAtOrDefault((int)type)?.show();
        m_mokuaiBagComponent.show(type switch
        {
            MoPan => MokuaiItem.MODE.EQUIP,
            MokuaiUnlock => MokuaiItem.MODE.UNLOCK,
            _ => MokuaiItem.MODE.NORMAL,
        });
        refreshList(isSorted: true);
        m_lessons.setTutorialDirty();
    }

    void IFrameStep.OnFrame()
    {
        if (LocalPlayer.hero is not { } hero || LocalPlayer.character is not { } character)
            return;
        switch (m_currDetailType)
        {
            case Extractor:
                m_extractorComponent.update(hero, character.extractorControl);
                break;
            case Jianshe:
                m_jiansheAreaComponent.update(hero, character.extractorControl);
                break;
            case MopingLevelUp when hero.hasServerUpdateItem:
                m_mopingLevelUpComponent.refresh();
                hero.setServerUpdateItem(false);
                break;
        }
    }

    protected override void Initialize()
    {
        m_mokuaiBagComponent = new(Node.Need("Mopan_Bag"), Node.Need("Collider/Left"))
        {
            onSelectMokuaiListener = onSelectMokuai,
            onDragMokuaiListener = onDragMokuai,
            onMultiSelectMokuaiListener = () => m_mokuaiUnlockComponent.checkCost(),
        };
        m_panels =
        [
            m_extractorComponent = new(Node.Need("Extractor"), onFinishExchange),
            m_mopanAreaComponent = new(Node.Need("MoPan_Area"), m_mokuaiBagComponent.highlight),
            m_jiansheAreaComponent = new(Node.Need("Jianshe_Area")),
            m_mopingLevelUpComponent = new(Node.Need("MopingLevelUp")),
            m_mokuaiLevelUpComponent = new(Node.Need("MokuaiLevelUp")),
            m_mokuaiUnlockComponent = new(Node.Need("MokuaiJiesuo"), m_mokuaiBagComponent.selection, onChangeCondition),
            m_mokuaiChongzhuComponent = new(Node.Need("MokuaiChongzhu")),
        ];
        m_tabButtons = [.. s_tabNames.Select((name, tab) => bindTab(name, (MKU_DetailType)tab))];
        Node.OnClick("Close_Button", onClickClose);
        Node.OnClick("Backdrop", BagUIUtils.hideTip);
        registerEvents();
    }

    protected override void ShowImp()
    {
        if (getMopanControl() == null)
        {
            closeSelf();
            return;
        }

        var opening = (MokuaiUIDataParams)args!;
        lookAt(opening.targetUnit, CameraType.Mokuai);
        m_currDetailType = Count;
        selectTabButton(Count);
        switchMode(opening.type);
        startCheckTutorial();
    }

    protected override void HideImp()
    {
        lookAt(LocalPlayer.hero, CameraType.Main);
        m_lessons.stop();
    }

    private static void lookAt(BattleUnit? unit, CameraType camera)
    {
        if (unit?.pgoControl?.getGameObject() is not { } target
            || unit.getBattle().getControl<CameraGroupControl>() is not { } cameras)
            return;
        cameras.selectCamera(camera);
        cameras.locateTransform(target);
    }

    private Toggle bindTab(string name, MKU_DetailType type) =>
        Node.OnClick($"TabButton/{name}", () => switchMode(type)).Need<Toggle>();

    private void selectTabButton(MKU_DetailType type)
    {
        foreach (var (tab, button) in m_tabButtons.Index())
            button.Value = tab == (int)type;
    }

    /// <summary>Lists the blocks that pass the filter.</summary>
    /// <inheritdoc cref="MokuaiListView.setData"/>
    private void refreshList(bool isSorted = false)
    {
        if (getMopanControl() is not { } board || LocalPlayer.character?.mokuaiControl is not { } store)
            return;
        bool isBoardLearned = LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_MOKUAI_MOPAN_EQUIP);
        m_mokuaiDataList =
        [
            .. board.getCells().Values.Select(MokuaiItemData.onBoard)
                .Concat(store.getMokuais().Select(static block => new MokuaiItemData(block)))
                // A block that was taken off reaches the store a frame before it leaves the board.
                .DistinctBy(static data => data.getUUID())
                .Where(data => (!data.equiped || m_mokuaiCondition.includeEquiped()) && m_mokuaiCondition.checkCondition(data.mokuai))
                .Order(Comparer<MokuaiItemData>.Create(isBoardLearned ? MokuaiItemData.compare : tutorialCompare)),
        ];
        m_mokuaiBagComponent.selection.multiSelectLimitCount = m_mokuaiCondition.getMultiSelectLimitCount();
        m_mokuaiBagComponent.setData(m_mokuaiDataList, store.getMokuaiExp(), isSorted || !isBoardLearned);
        if (!isBoardLearned)
            m_mokuaiBagComponent.hideFenjieButton();
        BagUIUtils.hideTip();
    }

    private void onSelectMokuai(MokuaiItemData data)
    {
        if (m_panels.ElementAtOrDefault((int)m_currDetailType) is not IMokuaiWorkbench workbench)
            return;
        BagUIUtils.hideTip();
        workbench.load(data);
    }

    private void onDragMokuai(bool isDragging)
    {
        BagUIUtils.hideTip();
        m_mopanAreaComponent.setMopanValidateArea(isDragging && m_currDetailType == MoPan);
        if (!isDragging)
            m_lessons.setTutorialDirty();
    }

    /// <summary>Narrows the list to the materials of an unlock, or with null shows all blocks again.</summary>
    private void onChangeCondition(MokuaiCondition? materials)
    {
        bool hasChanged = m_isChoosingMaterials || materials != null;
        m_isChoosingMaterials = materials != null;
        if (materials == null)
        {
            m_mokuaiCondition.reset();
            m_mokuaiBagComponent.leaveMulti();
        }
        else
        {
            m_mokuaiCondition.copyFrom(materials);
            m_mokuaiBagComponent.startMulti();
        }

        refreshList(isSorted: hasChanged);
    }

    private void onFinishExchange()
    {
        refreshList(isSorted: true);
        finishLesson(TUTORIAL_FLAG.TF_MOKUAI_EXTRACTOR_EXCHANGE);
    }

    private void onClickClose()
    {
        if (m_currDetailType == MopingLevelUp && hasMoping())
            finishLesson(TUTORIAL_FLAG.TF_MOKUAI_MOPING);
        closeSelf();
    }
}
