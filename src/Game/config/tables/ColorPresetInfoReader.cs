namespace brav.vrk.common.etc;

/// <summary>The colours that a character's hair, skin and eyes can have.</summary>
public sealed class ColorPresetInfoReader
{
    public enum Type
    {
        Hair,
        Skin,
        Eye,
    }

    public static FixedColor? getItem(uint id, Type type) => type switch
    {
        Type.Hair => HairColorPresetInfoReader.getInstance().getItem(id)?.color,
        Type.Skin => SkinColorPresetInfoReader.getInstance().getItem(id)?.color,
        Type.Eye => EyeColorPresetInfoReader.getInstance().getItem(id)?.color,
        _ => null,
    };
}
