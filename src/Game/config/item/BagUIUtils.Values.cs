namespace game.ui.uidata.bag;

// The part that battles compute with too.
public static partial class BagUIUtils
{
    /// <summary>Scales a stored value to whole units or to percent.</summary>
    public static int getAttributeValue(VALUE_TYPE type, int value) => type switch
    {
        VALUE_TYPE.VT_FIX_THOUSAND => value / 1000,
        VALUE_TYPE.VT_PERMILLAGE => value / 10,
        _ => value,
    };
}
