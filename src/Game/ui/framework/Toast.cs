namespace brav.ui;

/// <summary>Shows a short notice at one of three heights of the screen. An empty text shows nothing.</summary>
public static class Toast
{
    public static void low(string? text, int length = ToastLength.Short) => show(text, ToastLocation.Low, length);

    public static void middle(string? text, int length = ToastLength.Short) => show(text, ToastLocation.Mid, length);

    public static void high(string? text, int length = ToastLength.Short) => show(text, ToastLocation.High, length);

    /// <summary>Shows why something isn't possible and returns false, so that a check can return this call.</summary>
    public static bool refuse(string? reason, ToastLocation location)
    {
        show(reason, location);
        return false;
    }

    public static void show(string? text, ToastLocation location, int length = ToastLength.Short)
    {
        if (!string.IsNullOrEmpty(text))
            ToastModule.getInstance().show(text, location, length);
    }
}
