using brav.audio;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>Rerolls part of a piece with a stone. The bag screen sets the stone when the player uses it.</summary>
public abstract class StoneDetail : WorkbenchDetail
{
    protected readonly DoubleCheckPanel m_dbPanel;

    private readonly Node m_commitButton;
    private TaskRun? m_finishCo;

    /// <summary>The uuid of the piece that the last stone was used on.</summary>
    private string m_rolledUuid = "";

    protected StoneDetail(BagUIData uiData, string nodeName) : base(uiData, nodeName, static go => new ReAffixEquipSlot(0, go))
    {
        m_dbPanel = new DoubleCheckPanel(m_go.Need("DoubleCheckPanel"), answer);
        m_commitButton = m_go.OnClick("CommitButton", () => CommitTip.confirm(BagStringTable.ReAffix_CheckStartAffix, roll));
    }

    /// <summary>Empty until a stone has been used.</summary>
    protected abstract string stoneUuid { get; }

    protected abstract LangText noStoneText { get; }

    /// <summary>Whether the player has to choose between the old and the new value.</summary>
    protected abstract bool bringsOffer { get; }

    public override void showImp(byte type)
    {
        m_dbPanel.setActive(false);
        base.showImp(type);
    }

    public override void updateUI()
    {
        base.updateUI();
        refreshUI();
    }

    public override void quickFillSlot(Item? equipment)
    {
        // The piece can't be swapped while its keep-or-take panel is open.
        if (m_dbPanel.isOpen || equipment == null)
            return;
        if (!getPutResult(equipment))
        {
            resetData();
            return;
        }
        m_finishCo?.Stop();
        BagUIUtils.hideTip();
        UISfxModule.getInstance().playByName("changeEquip");
        showPiece(equipment);
        refreshUI();
    }

    /// <summary>Shows a toast and returns false for a quality that stones can't change.</summary>
    protected static bool checkQuality(Item item)
    {
        if (item.getQuality() < (byte)ITEM_QUALITY_TYPE.SUIT)
            return refuse(BagStringTable.ReAffix_QualityLimit);
        return true;
    }

    /// <summary>Whether the stone fits the piece; if not, a toast says why.</summary>
    protected abstract bool getPutResult(Item item);

    protected abstract void showContent(Item item);

    protected abstract Command createRollCommand(Item stone, Item item);

    protected abstract Command createConfirmCommand(bool isReplace);

    /// <summary>Plays the success effect, even if the player kept the old value, unless another piece has been put on since.</summary>
    /// <param name="afterEffect">Runs when the effect is over.</param>
    protected void finish(Action afterEffect)
    {
        Toast.low(BagStringTable.ReAffix_AffixStoneSuccess);
        if (m_slot.uuid != m_rolledUuid)
            return;
        m_finishCo?.Stop();
        m_finishCo = m_uiData.Run(playEffect(afterEffect));
    }

    protected override void showPiece(Item? item, string? name = null)
    {
        base.showPiece(item, name);
        m_commitButton.Active = item != null;
    }

    protected void refreshUI()
    {
        var item = piece;
        showPiece(item);
        if (item != null)
            showContent(item);
    }

    private IEnumerator<Wait> playEffect(Action afterEffect)
    {
        UISfxModule.getInstance().playByName("replaceSuccess");
        UIParticle.playParticle(m_target, UIParticle.Type.ACTIVE);
        yield return Wait.Seconds(UIParticle.duration);
        afterEffect();
    }

    private void roll()
    {
        if (findItem(stoneUuid) is not { } stone)
            Toast.low(noStoneText);
        else if (piece is { } item)
        {
            m_rolledUuid = item.getUuid();
            if (bringsOffer)
                m_uiData.setLock(true);
            Requests.send(createRollCommand(stone, item));
        }
    }

    /// <summary>Doesn't wait for the answer, because the player may go on with the next piece.</summary>
    private void answer(bool isReplace)
    {
        m_dbPanel.setActive(false);
        Requests.send(createConfirmCommand(isReplace));
    }
}
