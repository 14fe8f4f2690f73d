using Engine.Widgets;

/// <summary>How much of the screen its cut-outs and round corners take.</summary>
public static class AdaptiveUtils
{
    /// <summary>At both sides together.</summary>
    public static int getAdaptiveWidth() => Screen.Width - (int)Screen.SafeArea.Width;

    /// <summary>At the side where they take more.</summary>
    public static float getOutSide()
    {
        var left = Screen.SafeArea.Min.X;
        return Math.Max(left, getAdaptiveWidth() - left);
    }

    public static bool checkOutSide() => (int)getOutSide() > 0;
}
