using brav.vrk.mokuai;
using Engine;
using game.ui.common;

namespace game.ui.uidata.mokuai;

/// <summary>The tab that activates a group of a block's attributes, for other blocks and block experience.</summary>
internal sealed class MokuaiUnlockComponent : MokuaiPanel, IMokuaiWorkbench
{
    private readonly MokuaiSlot m_mokuaiSlot;
    private readonly UnlockInfoComponent m_unlockInfoComponent;
    private readonly UnlockCostComponent m_unlockCostComponent;
    private readonly MokuaiSelection m_materials;
    private readonly Action<MokuaiCondition?> m_onChangeCondition;
    private readonly RequestLock m_isSending = new();

    /// <param name="onChangeCondition">Gets the filter for the chosen group's materials, or null when no group is chosen.</param>
    public MokuaiUnlockComponent(Node go, MokuaiSelection materials, Action<MokuaiCondition?> onChangeCondition)
        : base(go, GuideFlag.MOKUAI_GUIDE_UNLOCK)
    {
        m_materials = materials;
        m_onChangeCondition = onChangeCondition;
        m_mokuaiSlot = new(go, this);
        m_unlockInfoComponent = new(go.Need("Info/Groups"), onSelectInfo);
        m_unlockCostComponent = new(go.Need("Info/Castbg"), onCommit);
    }

    public void load(MokuaiItemData data)
    {
        if (!checkAttrActive(data.mokuai))
        {
            Toast.high(MokuaiStringTable.MokuaiNoActiveAttr);
            return;
        }

        setData(data);
        m_unlockInfoComponent.resetParticles();
        bool hasSelection = m_unlockInfoComponent.selectFirstEnableUnlock();
        if (!hasSelection)
            m_onChangeCondition(null);
    }

    public void showDefault()
    {
        m_mokuaiSlot.show(null);
        m_onChangeCondition(null);
    }

    public void showResult(string uuid, MokuaiItemData? data)
    {
        m_isSending.release();
        if (!holds(uuid))
            checkCost();
        else if (data != null)
            setData(data);
    }

    public bool holds(string uuid) => m_mokuaiSlot.holds(uuid);

    public void playUnlockEffect(string uuid)
    {
        if (holds(uuid))
            m_unlockInfoComponent.playParticle();
    }

    public void checkCost() =>
        m_unlockCostComponent.checkCost(
            m_materials.seletecedMokuaiItems.Count, LocalPlayer.character?.mokuaiControl.getMokuaiExp() ?? 0);

    protected override void showImp()
    {
        m_mokuaiSlot.show(null);
        m_stepGuide.tryFirstGuide();
    }

    /// <summary>Whether the block has an attribute left to activate.</summary>
    private static bool checkAttrActive(Mokuai block) => block.attrs.Exists(static entry => entry.active == 0);

    private void setData(MokuaiItemData data)
    {
        m_mokuaiSlot.show(data);
        m_unlockInfoComponent.setData(data.mokuai);
        m_unlockCostComponent.showDefault();
    }

    private void onSelectInfo(MokuaiGenerateInfo group)
    {
        var filter = MokuaiCondition.forMaterials(group, m_mokuaiSlot.data!.getUUID());
        m_unlockCostComponent.showInfo(group, filter.getQuality());
        m_onChangeCondition(filter);
        checkCost();
    }

    private void onCommit(MokuaiGenerateInfo group)
    {
        if (m_isSending.isHeld || m_mokuaiSlot.data is not { } target)
            return;

        // Created before the question, because a change of the block clears the ticks.
        var command = new MokuaiUnlockCommand(target.getUUID(), group.id, m_materials.seletecedMokuaiItems);
        CommitTip.confirm(MokuaiStringTable.JieSuoCommit, () =>
        {
            m_isSending.send(command);
            // Now and not with the answer, when the player may be choosing the next block.
            setData(target);
            m_onChangeCondition(null);
        });
    }
}
