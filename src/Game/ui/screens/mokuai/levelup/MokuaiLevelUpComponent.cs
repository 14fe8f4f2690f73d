/*
 * Levels up the block in the slot, paying with the player's block experience. load puts a block
 * in, updateView evaluates the status and fills the cards, and onCommit asks and sends. Since the
 * block's data can lag behind the server's answer, showLevelledUp shows the requested level on a
 * copy until then.
 */
using brav.audio;
using brav.vrk.mokuai;
using Engine;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>The tab that levels a block up with block experience.</summary>
internal sealed class MokuaiLevelUpComponent : LevelUpComponent, IMokuaiWorkbench
{
    private readonly MokuaiSlot m_mokuaiSlot;
    private readonly LevelupCostComponent m_costComponent;

    public MokuaiLevelUpComponent(Node go) : base(go, GuideFlag.MOKUAI_GUIDE_LEVELUP)
    {
        m_mokuaiSlot = new(go, this);
        m_costComponent = new(go.Need("Info/Castbg"), onCommit);
    }

    public void load(MokuaiItemData data)
    {
        m_mokuaiSlot.show(data);
        updateView();
        UISfxModule.getInstance().playByName("putGem");
    }

    public void showDefault() => m_mokuaiSlot.show(null);

    public void showResult(string uuid, MokuaiItemData? data)
    {
        // Checked before the reload, so it's the block held when the answer came that counts.
        if (m_mokuaiSlot.holds(uuid))
            m_isSending.release();
        m_mokuaiSlot.reloadIfHeld(uuid, data);
    }

    /// <summary>Shows the new level of a block that has just been levelled up.</summary>
    public void showLevelledUp(string uuid)
    {
        // Does nothing once the data has caught up. With 6 requested, a block still at 5 is shown
        // as 6, while one already at 6 stays as it is.
        if (!m_mokuaiSlot.holds(uuid) || m_mokuaiSlot.data is not { } data || data.mokuai.level >= m_requestedLevel)
            return;
        // The level is changed on a clone, so that the block in the old data keeps its real level.
        Mokuai raised = ProtoTypeClone(data.mokuai);
        raised.level = (byte)m_requestedLevel;
        m_mokuaiSlot.show(data with { mokuai = raised });
        updateView();
    }

    public void updateView()
    {
        if (m_mokuaiSlot.data is not { } data)
            return;
        // setLevelInfo reads the status to decide whether there is a next level, so it has to be
        // set first.
        m_statusData = buildStatusData(data);
        setLevelInfo(data.mokuai.level);
        m_costComponent.setData(null, MokuaiStringTable.MokuaiLevelupBtn.format(data.getLevelupExp()), m_statusData);
    }

    protected override void showImp()
    {
        showDefault();
        m_stepGuide.tryFirstGuide();
    }

    /// <summary>
    /// Needs a block in the slot; updateView checks that before it gets here through setLevelInfo.
    /// </summary>
    protected override string getDetailStrImp(uint level) =>
        BagUIUtils.getMokuaiAttr(m_mokuaiSlot.data!.mokuai.attrs, (byte)level, useBBCode: true);

    private static LU_StatusData buildStatusData(MokuaiItemData data)
    {
        if (data.mokuai.isMaxLevel())
            return LU_StatusData.max;
        uint owned = LocalPlayer.character?.mokuaiControl.getMokuaiExp() ?? 0;
        return owned < data.getLevelupExp() ? LU_StatusData.poor(MokuaiStringTable.MokuaiExp) : LU_StatusData.ok;
    }

    private void onCommit()
    {
        if (!checkStatus() || m_mokuaiSlot.data is not { } data)
            return;
        string question = MokuaiStringTable.MokuaiLevelupCommit.format(data.getLevelupExp());
        CommitTip.confirm(question, () =>
        {
            // Set only when the player agrees, so a cancelled question leaves the last requested
            // level in place.
            m_requestedLevel = data.mokuai.level + 1u;
            m_isSending.send(new MokuaiLevelUpCommand(data.getUUID(), data.placeType));
        });
    }
}
