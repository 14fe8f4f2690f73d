using brav.vrk.mokuai;

namespace game.ui.uidata.mokuai;

/// <summary>One of the player's blocks, as lists, slots and the board show it.</summary>
/// <param name="pos">Its centre on the board, or null for a spare block.</param>
internal sealed record MokuaiItemData(Mokuai mokuai, MopanPos? pos = null)
{
    private const uint DEFAULT_FENJIE_EXP = 50;

    public bool equiped => pos != null;

    /// <summary>How requests say where the block is.</summary>
    public byte placeType => equiped ? (byte)1 : (byte)0;

    public static MokuaiItemData onBoard(MopanCell centre) => new(centre.item, centre.pos);

    /// <summary>Placed blocks come first; then the higher level, quality, colour and id.</summary>
    public static int compare(MokuaiItemData lhs, MokuaiItemData rhs) => rhs.getRank().CompareTo(lhs.getRank());

    public string getUUID() => mokuai.uuid;

    public ITEM_QUALITY_TYPE getQuality() => (ITEM_QUALITY_TYPE)mokuai.getInfo().quality;

    public List<byte> getShapeNodes() => mokuai.getInfo().shapeNodes;

    public uint getLevelupExp() => mokuai.getLevelItemInfo()?.exp ?? 0;

    /// <summary>Returns the experience that decomposing the block gives.</summary>
    public uint getFenjieExp() => mokuai.getLevelItemInfo()?.returnExp ?? DEFAULT_FENJIE_EXP;

    private (bool, byte, ITEM_QUALITY_TYPE, byte, uint) getRank() =>
        (equiped, mokuai.level, getQuality(), mokuai.getInfo().gemType, mokuai.id);
}
