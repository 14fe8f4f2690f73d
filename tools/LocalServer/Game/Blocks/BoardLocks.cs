using brav.vrk.mokuai;

namespace LocalServer.Game;

/// <summary>Which cells of a character's board are open. Those without a price are open from the start.</summary>
public sealed partial class BoardLocks(Player player)
{
    private readonly BoughtCells _bought = player.Section<BoughtCells>();

    public long Mask => MopanPos.all.Where(IsOpen).Sum(pos => 1L << pos.index);

    /// <summary>Each extractor level, the first one included, lets the player buy some more cells.</summary>
    public int UnlocksLeft => (new Extractor(player).Data.level * MokuaiControl.UNLOCKS_PER_LEVEL) - _bought.indices.Count;

    public bool IsOpen(MopanPos pos) => pos.inBounds && (MokuaiControl.findUnlockInfo(pos) == null || _bought.indices.Contains(pos.index));

    public void Buy(MopanPos pos)
    {
        Refusal.If(!pos.inBounds || IsOpen(pos) || UnlocksLeft <= 0);
        player.Wallet.Pay(MokuaiControl.getUnlockCostDetail(pos), code: UnlockMopanCellCommand.NOT_ENOUGH_CASH);
        _bought.indices.Add(pos.index);
    }

    [Record]
    internal sealed partial class BoughtCells
    {
        public List<int> indices = [];
    }
}
