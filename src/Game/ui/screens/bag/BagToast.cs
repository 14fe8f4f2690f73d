namespace game.ui.uidata.bag;

/// <summary>The short toasts of the bag screen and its details.</summary>
public static class BagToast
{
    public static void low(string? text) => ToastModule.getInstance().show(text, ToastLocation.Low, ToastLength.Short);

    public static void middle(string? text) => ToastModule.getInstance().show(text, ToastLocation.Mid, ToastLength.Short);
}
