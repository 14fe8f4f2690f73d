namespace game.ui.uidata.mokuai;

public sealed partial class MokuaiUIData
{
    /// <summary>The tabs.</summary>
    public enum MKU_DetailType
    {
        Extractor,
        MoPan,
        Jianshe,
        MopingLevelUp,
        MokuaiLevelUp,
        MokuaiUnlock,
        MokuaiChongzhu,
        Count,
    }

    /// <summary>The argument that the screen is opened with.</summary>
    /// <param name="targetUnit">The unit that the camera looks at.</param>
    public readonly record struct MokuaiUIDataParams(MKU_DetailType type, BattleUnit targetUnit);
}
