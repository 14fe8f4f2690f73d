/*
 * Shows a question with three buttons and hands the answer to the callback given to showTip. Each
 * question is answered at most once, since onCommit hides the tip and hide drops the callback.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.talent;

/// <summary>Asks whether to pay for a prayer with the equipment itself or with a stone.</summary>
internal sealed class PrayCommitTip
{
    private readonly Node m_go;
    private readonly Label m_label;
    private Action<Choice>? chooseResult;

    public PrayCommitTip(Node root)
    {
        m_go = root;
        m_label = root.Need<Label>("Warning/Label");
        root.OnClick("Button/Cancel", () => onCommit(Choice.Cancel));
        root.OnClick("Button/CommitItem", () => onCommit(Choice.Stone));
        root.OnClick("Button/CommitEquip", () => onCommit(Choice.Equipment));
    }

    public enum Choice
    {
        Cancel,
        Stone,
        Equipment,
    }

    /// <summary>
    /// A second call replaces the earlier callback without calling it.
    /// </summary>
    public void showTip(string text, Action<Choice> onChosen)
    {
        m_go.Active = true;
        m_label.Text = text;
        chooseResult = onChosen;
    }

    public void hide()
    {
        m_go.Active = false;
        chooseResult = null;
    }

    private void onCommit(Choice choice)
    {
        // Cancel is reported too. The callback must not call showTip, because the hide that
        // follows would close the new question.
        chooseResult?.Invoke(choice);
        hide();
    }
}
