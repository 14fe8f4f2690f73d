namespace game.ui.uidata.fashion;

public sealed partial class FashionUIData
{
    /// <summary>The argument that the screen is opened with.</summary>
    /// <param name="fashionType">The tab to show first.</param>
    /// <param name="fashionID">The fashion to try on first; 0 for none.</param>
    public readonly record struct FashionUIDataParams(FASHION_TYPE fashionType, uint fashionID);
}
