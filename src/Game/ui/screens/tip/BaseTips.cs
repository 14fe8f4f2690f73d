using System.Text;
using brav.vrk.battle.logic.attribute;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// The base of every tip panel. A panel puts its text together in a builder, line by line, and moves each finished
/// section into its label; sections without text stay hidden.
/// </summary>
public abstract class BaseTips<TData> : IUITips
{
    private const float BOTTOM_MARGIN = 35;

    protected BattleUnit? m_unit;
    protected readonly Node m_go;
    protected Panel m_panel = null!;
    protected Sprite m_bg = null!;
    protected Table m_info = null!;
    protected Node m_bottomLine_go = null!;
    protected Action<float>? fixPosition;

    protected BaseTips(Node go)
    {
        m_go = go;
        getUIComponents(go);
    }

    public Action<Node>? onClick
    {
        set => Listener.Of(m_bg.Node).Clicked = value;
    }

    public void show(BattleUnit? unit, object? data)
    {
        if (data == null)
            hide();
        else
            showImp(unit, (TData)data);
    }

    public void hide() => m_go.Active = false;

    public void setFixPosition(Action<float>? fixPos) => fixPosition = fixPos;

    public bool isActive() => m_go.Active;

    /// <summary>Finds the panel's widgets; it runs inside the constructor.</summary>
    protected virtual void getUIComponents(Node go)
    {
        // Where the content scrolls, it lies one level deeper.
        var content = go.Need(go.Find("Anchor/Info") != null ? "Anchor" : "Anchor/Scroll View");
        m_panel = go.Need<Panel>();
        m_bg = content.Need<Sprite>("bg");
        m_info = content.Need<Table>("Info");
        m_bottomLine_go = m_info.Node.Need("bottomline");
    }

    protected virtual void showImp(BattleUnit? unit, TData data)
    {
        m_unit = unit;
        m_go.Active = true;
        setData(data);
        Reposition();
        onFixPosition(data);
    }

    protected virtual void setData(TData data) => resetActive();

    /// <summary>Hides all sections that may stay without a text.</summary>
    protected virtual void resetActive() { }

    protected virtual void Reposition() => m_info.Reposition();

    protected virtual void afterReposition(TData data) { }

    /// <summary>Moves what the builder holds into a label and shows it; false when there is nothing.</summary>
    protected static bool buildText(Label label, StringBuilder builder)
    {
        if (builder.Length == 0)
            return false;
        builder.Length--; // the last line break
        label.Node.Active = true;
        label.Text = builder.ToString();
        builder.Clear();
        return true;
    }

    protected static string getAttributeName(byte type) => BagUIUtils.getAttributeName(type);

    protected static bool IsAttributePerCent(byte type) =>
        AttributeSortInfoReader.getInstance().getAttributInfo((BATTLE_ATTRIBUTE_TYPE)type) is { isPercent: 1 };

    private void onFixPosition(TData data)
    {
        fixPosition?.Invoke(m_bottomLine_go.LocalPosition.Y - BOTTOM_MARGIN);
        afterReposition(data);
    }
}
