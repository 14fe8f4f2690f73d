using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Floating numbers that show gains. When all are in use, the oldest is reused.</summary>
internal sealed class NumberGroup(Node go, Component taskOwner)
{
    private const double SHOWN_SECONDS = 2;

    /// <summary>The visible numbers, most recent first.</summary>
    private readonly List<Node> itemList = [];

    public void showAddExp(uint exp)
    {
        var item = go.Children.FirstOrDefault(static child => !child.Active) ?? itemList[^1];
        itemList.Remove(item);
        itemList.Insert(0, item);
        item.Active = true;
        item.Need<Label>("Num").Text = $"+{exp}";
        item.ReplayTweens();
        taskOwner.Run(ToHide(item));
    }

    /// <summary>Hides the numbers whose tasks ended early because the screen was closed.</summary>
    public void hideAll()
    {
        itemList.ForEach(static item => item.Active = false);
        itemList.Clear();
    }

    private IEnumerator<Wait> ToHide(Node item)
    {
        yield return Wait.Seconds(SHOWN_SECONDS);
        itemList.Remove(item);
        item.Active = false;
    }
}
