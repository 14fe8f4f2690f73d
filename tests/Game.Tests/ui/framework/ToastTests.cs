/*
 * Checks the timing of toasts by counting frames of 20 ms and reading the opacity at each of three
 * places. A newer toast replaces the one at its own place and leaves the others alone.
 */
using brav.ui;
using Engine;
using Engine.Widgets;

namespace Game.Tests.ui.framework;

public sealed class ToastTests : ScreenTest
{
    private static Node place(string name) => CommonUIModule.getInstance().getUIDataByName("Common/Toast")!.Node.Find("info_" + name)!;

    /// <summary>
    /// Null when nothing is visible at that place.
    /// </summary>
    private static (string text, float alpha)? seen(string name) =>
        place(name).ActiveInTree ? (place(name).Find<Label>("text")!.Text, place(name).Get<Widget>()!.Alpha) : null;

    [Fact]
    public void A_toast_fades_in_stays_for_its_duration_and_fades_out_within_a_second()
    {
        var toasts = ToastModule.getInstance();
        toasts.show("too early", ToastLocation.Mid, 1000);
        toasts.start();
        toasts.show("first", ToastLocation.Mid, 1000);
        toasts.show("second", ToastLocation.Mid, 1000);
        toasts.show("other place", ToastLocation.High, 2000);

        step();
        // The fade starts at one half: 0.5 + 0.5 * 20 / 200 = 0.55.
        Assert.Equal(("second", 0.55f), seen("m")); // 20 ms of 200
        step(9);
        Assert.Equal(("second", 1), seen("m"));
        step(40 + 25);
        // After 75 frames, 1500 ms, the 1000 ms are over and half of the fading second has passed.
        Assert.Equal(0.5f, seen("m")!.Value.alpha, 0.001f);
        Assert.Equal(("other place", 1), seen("h"));

        toasts.show("third", ToastLocation.Mid, 1000);
        step(50 + 49);
        // 99 frames are 1980 ms, which leaves 20 ms of the fade.
        Assert.Equal(0.02f, seen("m")!.Value.alpha, 0.001f);
        step(2);
        Assert.Null(seen("m"));
        Assert.Null(seen("l"));
    }
}
