using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata;

/// <summary>An entry of a <see cref="ChoiceList"/>.</summary>
/// <param name="note">Shown at the right end of the row.</param>
public sealed record Choice(string name, string note, bool isChosen, Action choose);

/// <summary>A scrolling list of the login screen from which the player picks one row.</summary>
public sealed class ChoiceList(Node root)
{
    private readonly UIList<Row, Choice> m_rows = new(root);
    private readonly ScrollView m_view = root.Need<ScrollView>();

    public void show(IEnumerable<Choice> choices)
    {
        m_rows.clear();
        foreach (var choice in choices)
            m_rows.add(choice);
        m_rows.reposition();
        m_view.ResetPosition();
    }

    /// <summary>Moves the highlight, and leaves the list where it is.</summary>
    public void highlight(int index)
    {
        for (var i = 0; i < m_rows.Count; i++)
            m_rows[i].setData(m_rows[i].getData()! with { isChosen = i == index });
    }

    private sealed class Row : UIListItem<Choice>
    {
        protected override void onInitialize(Node trans) => Listener.Of(trans).Clicked = _ => getData()?.choose();

        protected override void onSetData(Choice? choice)
        {
            var row = getTransform();
            row.Need<Label>("name").Text = choice?.name;
            row.Need<Label>("note").Text = choice?.note;
            row.Need("fg").Active = choice is { isChosen: true };
        }
    }
}
