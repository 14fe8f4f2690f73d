using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>What unlocking the chosen group takes, and the button for it.</summary>
internal sealed class UnlockCostComponent
{
    private readonly Node m_costDetail;
    private readonly Node m_default;
    private readonly Sprite m_icon;
    private readonly Label m_desc;
    private readonly Label m_num;
    private readonly Label m_mojing;
    private readonly Button m_commitBtn;
    private readonly Action<MokuaiGenerateInfo> m_onCommit;
    private MokuaiGenerateInfo? m_group;
    private LangText m_mokuaiStr = MokuaiStringTable.JieSuoAllQuality;

    public UnlockCostComponent(Node go, Action<MokuaiGenerateInfo> onCommit)
    {
        m_onCommit = onCommit;
        m_default = go.Need("Default");
        m_costDetail = go.Need("CostDetail");
        m_icon = m_costDetail.Need<Sprite>("Mokuai/Icon/Icon");
        m_num = m_costDetail.Need<Label>("Mokuai/Num");
        m_desc = m_costDetail.Need<Label>("Request");
        m_mojing = m_costDetail.Need<Label>("MoJing");
        m_commitBtn = go.OnClick("CommitButton", onClick).Need<Button>();
    }

    public void showDefault() => setGroup(null);

    /// <param name="quality">The quality that the materials must have.</param>
    public void showInfo(MokuaiGenerateInfo group, ITEM_QUALITY_TYPE quality)
    {
        setGroup(group);
        ItemUIUtils.setIcon(m_icon, group.icon, UIATLAS_TYPE.UIAT_MOKUAI);
        m_desc.Text = group.desc;
        m_num.Node.Active = group.itemCost > 0;
        m_mojing.Node.Active = group.expCost > 0;
        m_mokuaiStr = quality switch
        {
            ITEM_QUALITY_TYPE.ELITE => MokuaiStringTable.JieSuoEliteQuality,
            ITEM_QUALITY_TYPE.RARE => MokuaiStringTable.JieSuoRareQuality,
            ITEM_QUALITY_TYPE.LGD => MokuaiStringTable.JieSuoLgdQuality,
            _ => MokuaiStringTable.JieSuoAllQuality,
        };
    }

    public void checkCost(int selectedMokuaiCnt, uint ownMojing)
    {
        if (m_group == null)
            return;
        var hasBlocks = selectedMokuaiCnt >= m_group.itemCost;
        var hasExp = ownMojing >= m_group.expCost;
        m_num.Text = m_mokuaiStr.format(mark(selectedMokuaiCnt, hasBlocks), m_group.itemCost);
        m_mojing.Text = MokuaiStringTable.JieSuoMojing.format(mark(m_group.expCost, hasExp));
        m_commitBtn.showEnabled(hasBlocks && hasExp);
    }

    private static string mark(int amount, bool isEnough) =>
        isEnough ? $"{amount}" : $"{MokuaiStringTable.CostNotEnoughColor}{amount}";

    private void setGroup(MokuaiGenerateInfo? group)
    {
        m_group = group;
        m_default.Active = group == null;
        m_costDetail.Active = m_commitBtn.Node.Active = group != null;
    }

    private void onClick()
    {
        if (m_commitBtn.Look == ButtonLook.Disabled)
            Toast.low(MokuaiStringTable.JieSuoNotEnough);
        else
            m_onCommit(m_group!);
    }
}
