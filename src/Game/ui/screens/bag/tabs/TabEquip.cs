using Engine;

namespace game.ui.uidata.bag;

/// <summary>The worn equipment, for the details that take the place of the hero.</summary>
public sealed class TabEquip : UITabBase
{
    private readonly BagEquip m_bagEquip;

    public TabEquip(Node go) : base(go)
    {
        m_bagEquip = go.Need<BagEquip>("BagEquip");
        m_bagEquip.init(m_bagEquip.Node);
    }

    public void setUpData() => m_bagEquip.setupEquipSlotGrid(isFirst: false);

    protected override void openImp()
    {
        m_bagEquip.open(m_unit!, draggable: true);
        m_bagEquip.setupEquipSlotGrid(isFirst: true);
    }

    protected override void closeImp() => m_bagEquip.close();
}
