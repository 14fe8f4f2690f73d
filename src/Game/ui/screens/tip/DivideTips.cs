using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Asks how many of a stack to drop. Its template is the part of the same name.</summary>
public sealed class DivideTips
{
    private readonly Node m_go;
    private readonly Label m_name;
    private readonly Label m_sum;
    private readonly Sprite m_icon;
    private readonly Sprite m_quality;
    private readonly Label m_num;
    private readonly Label m_desc;
    private uint m_count = 1;
    private uint m_maxCount = 1;
    private Action<uint>? onCommitButton;

    public DivideTips(Node go)
    {
        m_go = go;
        m_name = go.Need<Label>("Info/Name");
        m_sum = go.Need<Label>("Info/Icon/label");
        m_icon = go.Need<Sprite>("Info/Icon/icon");
        m_quality = go.Need<Sprite>("Info/Icon/quality");
        m_num = go.Need<Label>("Info/Num/Num");
        m_desc = go.Need<Label>("Desc");
        bindCountButton("Info/Num/Num_Add", () => m_count + 1);
        bindCountButton("Info/Num/Num_Reduce", () => m_count - 1);
        bindCountButton("Info/Num/Num_Max", () => m_maxCount);
        go.OnClick("Button/Commit", onClickButtonCommit);
        go.OnClick("Button/Cancel", hide);
        go.OnClick("Shade", hide);
    }

    /// <param name="onCommit">Gets the chosen count, unless the player cancels.</param>
    public void show(Item item, Action<uint> onCommit)
    {
        var info = item.getInfo();
        m_go.Active = true;
        m_maxCount = item.count;
        onCommitButton = onCommit;
        m_name.Text = info.name;
        m_sum.setNumber(item.count);
        m_icon.showIcon(info);
        m_quality.Color = ItemUIUtils.getItemQualityColor(info.quality);
        m_desc.Text = TipsStringTable.DivideTips_ConfirmDiscard;
        updateCount(1);
    }

    public void hide() => m_go.Active = false;

    private void bindCountButton(string path, Func<uint> getNewCount) => Listener.Of(m_go.Need(path)).Pressed = (_, isDown) =>
    {
        if (!isDown)
            updateCount(getNewCount());
    };

    private void updateCount(uint count)
    {
        m_count = Math.Max(1, Math.Min(count, m_maxCount));
        m_num.setNumber(m_count);
    }

    private void onClickButtonCommit()
    {
        onCommitButton?.Invoke(m_count);
        hide();
    }
}
