using System.Text;
using brav.vrk.battle.logic.net.command;
using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A magic block with its attributes, which can be locked here.</summary>
public sealed class MokuaiTips(Node go) : BaseTips<Mokuai>(go)
{
    private const string nameStringTable = "{0}\nLv.{1}";

    private readonly StringBuilder m_builder = new();
    private Label m_name = null!;
    private Label m_attr = null!;
    private Node m_lock_go = null!;
    private Node m_unlock_go = null!;
    private string m_uuid = "";

    protected override void getUIComponents(Node go)
    {
        base.getUIComponents(go);
        m_name = go.Need<Label>("Anchor/Info/name");
        m_attr = go.Need<Label>("Anchor/Info/attr");
        m_lock_go = go.Need("Anchor/Info/name/lock");
        m_unlock_go = go.Need("Anchor/Info/name/unlock");
        Listener.Of(m_lock_go).Clicked = _ => requestLock(true);
        Listener.Of(m_unlock_go).Clicked = _ => requestLock(false);
    }

    protected override void resetActive() => m_name.Node.Active = false;

    protected override void setData(Mokuai mokuai)
    {
        base.setData(mokuai);
        m_uuid = mokuai.uuid;
        m_lock_go.Active = !mokuai.isLock;
        m_unlock_go.Active = mokuai.isLock;

        var info = MokuaiReader.getInstance().getItem(mokuai.id)!;
        m_builder.ConcatFormat(nameStringTable, info.name.getText(), mokuai.level);
        m_builder.Append('\n');
        buildText(m_name, m_builder);
        m_name.Color = ItemUIUtils.getItemNameColor(info.quality);

        m_builder.Append(BagUIUtils.getMokuaiAttr(mokuai.attrs, mokuai.level, useBBCode: true)).Append('\n');
        buildText(m_attr, m_builder);
    }

    private void requestLock(bool needLock) => CommandModule.getInstance().addCommand(new LockMokuaiCommand(m_uuid, needLock));
}
