/*
 * Wraps one tab of the mall, reporting taps by its index and showing its name, selection and
 * notice mark.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.mall;

internal sealed class ShoppingMallTabButton(Node go, int index, Action<int> onClickHandle)
{
    private readonly Toggle m_toggle = go.OnClick("", () => onClickHandle(index)).Need<Toggle>();
    private readonly Label m_name_lbl = go.Need<Label>("Label");
    private readonly Node m_notice_go = go.Need("Notice");

    public Node node => go;

    public void setActive(bool active)
    {
        go.Active = active;
        // A tab without a row in the table keeps the label it has.
        if (ShopTabInfoReader.getInstance().getItem((uint)index) is { } row)
            m_name_lbl.Text = row.name;
    }

    public void select() => m_toggle.Value = true;

    public void setNotice(bool hasNew) => m_notice_go.Active = hasNew;
}
