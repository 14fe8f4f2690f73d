namespace game.ui.uidata.battle;

/// <summary>Shorthands for the toasts of the battle screen, meant for <c>using static</c>.</summary>
internal static class HudToasts
{
    /// <summary>Shows a text in the middle of the screen.</summary>
    public static void toast(string? text, int length = ToastLength.Short) =>
        ToastModule.getInstance().show(text, ToastLocation.Mid, length);

    public static void toastLow(string? text, int length = ToastLength.Short) =>
        ToastModule.getInstance().show(text, ToastLocation.Low, length);
}
