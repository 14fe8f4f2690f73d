using Engine.Graphics;

namespace brav.vrk.common.etc;

public static class FixedColorUtils
{
    public static Color toEngineColor(this FixedColor color) => new(color.r / 255f, color.g / 255f, color.b / 255f);
}
