using brav.vrk.mokuai;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A magic block with its attributes, which can be locked here.</summary>
public sealed class MokuaiTips : BaseTips<Mokuai>
{
    private const string nameStringTable = "{0}\nLv.{1}";

    private readonly Label m_name;
    private readonly Label m_attr;
    private readonly Node m_lock_go;
    private readonly Node m_unlock_go;
    private string m_uuid = "";

    public MokuaiTips(Node go) : base(go)
    {
        m_name = go.Need<Label>("Anchor/Info/name");
        m_attr = go.Need<Label>("Anchor/Info/attr");
        m_lock_go = go.Need("Anchor/Info/name/lock");
        m_unlock_go = go.Need("Anchor/Info/name/unlock");
        m_lock_go.OnClick("", () => requestLock(true));
        m_unlock_go.OnClick("", () => requestLock(false));
    }

    protected override void setData(Mokuai mokuai)
    {
        m_uuid = mokuai.uuid;
        m_lock_go.Active = !mokuai.isLock;
        m_unlock_go.Active = mokuai.isLock;

        var info = mokuai.getInfo();
        m_builder.addLine(nameStringTable, info.name.getText(), mokuai.level);
        buildText(m_name);
        m_name.Color = ItemUIUtils.getItemNameColor(info.quality);

        setLine(m_attr, BagUIUtils.getMokuaiAttr(mokuai.attrs, mokuai.level, useBBCode: true));
    }

    private void requestLock(bool needLock) => Requests.send(new LockMokuaiCommand(m_uuid, needLock));
}
