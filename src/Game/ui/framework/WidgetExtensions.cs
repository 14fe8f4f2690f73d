using System.Text;
using Engine;
using Engine.Widgets;

namespace brav.ui;

/// <summary>Shorthands for binding and filling widgets. Those that fill don't allocate, so they may run in every frame.</summary>
internal static class WidgetExtensions
{
    private static readonly StringBuilder s_builder = new(256);
    private static char[] s_chars = new char[256];

    /// <summary>Returns part / whole, or 0 if whole isn't positive.</summary>
    public static float shareOf(this long part, long whole) => whole > 0 ? (float)part / whole : 0;

    /// <inheritdoc cref="shareOf(long, long)"/>
    public static float shareOf(this int part, long whole) => shareOf((long)part, whole);

    /// <summary>Returns how many pages or rows a number of entries takes.</summary>
    public static int dividedRoundingUp(this int count, int perPage) => (count + perPage - 1) / perPage;

    /// <summary>Changes only the look; taps still arrive, so that the screen can say why the button is disabled.</summary>
    public static void showEnabled(this Button button, bool isEnabled) =>
        button.SetLook(isEnabled ? ButtonLook.Normal : ButtonLook.Disabled, immediately: true);

    /// <summary>Shows or hides by alpha, which is cheaper than activation and also fades the widgets below.</summary>
    public static void setVisible(this Widget widget, bool visible) => widget.Alpha = visible ? 1 : 0;

    /// <summary>Plays a tween from its beginning.</summary>
    public static void replay(this Tween tween)
    {
        tween.Reset();
        tween.PlayForward();
    }

    /// <summary>Scrolls a row to one of its entries, counted from 0.</summary>
    public static void scrollToEntry(this ScrollView row, int index, int count)
    {
        row.ForgetBounds();
        row.ScrollTo(row.HasMore ? (float)index / (count - 1) : row.ContentPivot.X, 0);
    }

    public static void setNumber(this Label label, long number) => label.setFormat("{0}", number);

    public static void setFormat(this Label label, string? format, params ReadOnlySpan<FormatValue> values) =>
        label.SetText(formatted(format, values));

    /// <summary>The result is valid until the next call.</summary>
    public static ReadOnlySpan<char> formatted(string? format, params ReadOnlySpan<FormatValue> values)
    {
        s_builder.Clear().ConcatFormat(format ?? "", values);
        if (s_builder.Length > s_chars.Length)
            s_chars = new char[s_builder.Length * 2];
        s_builder.CopyTo(0, s_chars, s_builder.Length);
        return s_chars.AsSpan(0, s_builder.Length);
    }

    /// <summary>Binds the nodes "NAME (0)" to "NAME (count - 1)".</summary>
    public static T[] numbered<T>(this Node parent, string name, int count, Func<Node, T> bind) =>
        [.. Enumerable.Range(0, count).Select(index => bind(parent.Need($"{name} ({index})")))];

    /// <summary>Binds the nodes "NAME (0)" to "NAME (count - 1)", passing each one's number.</summary>
    public static T[] numbered<T>(this Node parent, string name, int count, Func<Node, int, T> bind) =>
        [.. Enumerable.Range(0, count).Select(index => bind(parent.Need($"{name} ({index})"), index))];

    /// <summary>Binds a row of tabs, which are the group's children. The handler gets the index of the tapped one.</summary>
    public static Toggle[] bindToggles(this Node group, Action<int> onClick) =>
        [.. group.Children.Select((tab, index) => tab.OnClick("", () => onClick(index)).Need<Toggle>())];

    /// <summary>
    /// Binds a button that buys the next level and then offers the one after it. A press only buys what was offered when it
    /// began, and a double tap doesn't buy both.
    /// </summary>
    /// <returns>The bound node.</returns>
    public static Node onOffer<T>(this Node root, string path, Func<T> getOffer, Action buy) where T : struct, IEquatable<T>
    {
        const double SECONDS_BETWEEN_TAPS = 0.3;
        T? pressed = null;
        var pressedAt = double.NegativeInfinity;
        root.OnPress(path, isDown =>
        {
            if (!isDown)
                return;
            pressed = World.Now - pressedAt < SECONDS_BETWEEN_TAPS ? null : getOffer();
            pressedAt = World.Now;
        });
        return root.OnClick(path, () =>
        {
            if (getOffer().Equals(pressed))
                buy();
        });
    }

    /// <summary>Makes a button shrink while it is held and act when it is released, wherever the finger is by then.</summary>
    public static void onRelease(this Node button, Node icon, Action act) => Listener.Of(button).Pressed = (_, isDown) =>
    {
        if (isDown)
        {
            UIButtonUtils.ButtonDown(icon, UIButtonUtils.NormalRatio);
            return;
        }
        UIButtonUtils.ButtonUp(icon);
        if (button.ActiveInTree && Touches.Current is not { IsCancelled: true })
            act();
    };
}
