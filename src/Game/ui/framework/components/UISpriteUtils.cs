using Engine.Graphics;
using Engine.Widgets;

public static class UISpriteUtils
{
    /// <summary>Sprites with this colour are drawn in shades of grey.</summary>
    public static readonly Color greyColorFactor = new(0, 1, 0);

    /// <summary>Scales the value of a colour and keeps its hue, saturation and alpha.</summary>
    public static Color setBrightness(Color color, float ratio) =>
        // The value is the largest component, so scaling it scales all three.
        new(color.R * ratio, color.G * ratio, color.B * ratio, color.A);

    public static void setGrey(Sprite sprite, bool isGrey) => sprite.Color = isGrey ? greyColorFactor : Color.White;
}
