using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.handbook;

/// <summary>The collection's level: its bar, the bonuses so far, and a popup with those of the next level.</summary>
internal sealed class HandBookLevelPanel
{
    /// <summary>How much of a level the bar grows in each frame.</summary>
    private const float STEP_SHARE = 0.05f;

    private readonly Label m_level;
    private readonly Label m_exp;
    private readonly Slider m_bar;
    private readonly Node m_nextButton;
    private readonly Node m_popup;
    private readonly Label m_popupText;
    private readonly HandBookAttributeUI m_attrUI;
    private uint m_curExp;

    /// <summary>The total and the level that the bar shows; they trail the real ones while it fills.</summary>
    private float m_barExp;

    private uint m_curBarLevel;

    public HandBookLevelPanel(Node root)
    {
        m_level = root.Need<Label>("Level");
        m_exp = root.Need<Label>("Exp");
        m_bar = root.Need<Slider>("Bar/Fill");
        m_attrUI = new HandBookAttributeUI(root.Need("Bonus"));
        m_nextButton = root.OnClick("Next", onShowHandBookAttr);
        m_popup = root.Need("Popup");
        m_popupText = m_popup.Need<Label>("Label");
        m_popup.OnClick("Collide", hidePopup);
    }

    private static HandBookLevelReader levels => HandBookLevelReader.getInstance();

    private bool isMax => levels.checkIsMax(m_curExp);

    private uint barStart => levels.getItem(m_curBarLevel - 1)?.needExp ?? 0;

    private uint barSpan => (levels.getItem(m_curBarLevel)?.needExp ?? barStart) - barStart;

    public void loadHandBookExp(uint exp)
    {
        m_barExp = m_curExp = exp;
        hidePopup();
        showLevel(levels.getLevelByExp(exp));
        showBar();
        m_nextButton.Active = !isMax;
    }

    /// <summary>Fills the bar up to a new total, level by level.</summary>
    public IEnumerator<Wait> growTo(uint exp, Action onFinish)
    {
        m_curExp = exp;
        while (m_barExp < exp)
        {
            m_barExp = barSpan == 0 ? exp : Math.Min(m_barExp + (barSpan * STEP_SHARE), exp);
            var level = levels.getLevelByExp((uint)m_barExp);
            if (level != m_curBarLevel)
                showLevel(level);
            showBar();
            yield return Wait.NextFrame;
        }

        m_nextButton.Active = !isMax;
        onFinish();
    }

    public void hidePopup() => m_popup.Active = false;

    private static IEnumerable<string> describe(HandBookLevelInfo level)
    {
        if (level.specialDesc.getText() is { Length: > 0 } special)
            return [special];
        if (level.descID != 0)
            return [BonusSummary.describe(level.descID, level.value) ?? ""];
        return BonusSummary.getDetails(level.attributes).SelectMany(getAttrString);
    }

    private static IEnumerable<string> getAttrString(ItemGenerateAttrDetail detail) =>
        detail.detailType == (byte)EQUIP_DETAIL_TYPE.EDT_ATTR
            ? detail.body.attribute.infoList.Take(2).DistinctBy(BonusSummary.getAmount).Select(describeValue)
            : [BagUIUtils.getRandomAttrString(detail)];

    private static string describeValue(AttributeGenerateInfo part) =>
        BagUIUtils.getAttrDesc(part.type, BonusSummary.getAmount(part));

    private void showLevel(uint level)
    {
        m_curBarLevel = level;
        m_level.Text = HandBookStringTable.HandBookLevel.format(level);
        m_attrUI.setData(level);
    }

    private void showBar()
    {
        float gained = m_barExp - barStart;
        m_bar.Value = gained >= barSpan ? 1 : gained / barSpan;
        m_exp.Text = isMax ? "max" : $"{(int)gained}/{barSpan}";
    }

    private void onShowHandBookAttr()
    {
        if (levels.getItem(levels.getLevelByExp(m_curExp) + 1) is not { attributes: [not 0, ..] } next)
            return;
        m_popup.Active = true;
        m_popupText.Text = $"{HandBookStringTable.NextLevelGet}\n{string.Join('\n', describe(next))}";
    }
}
