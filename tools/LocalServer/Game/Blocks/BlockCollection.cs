using brav.vrk.battle.core;
using brav.vrk.mokuai;

namespace LocalServer.Game;

/// <summary>
/// A character's magic blocks and block experience. A block is either spare or on the board. Changes to spare
/// blocks are sent as notices, changes to the board as actions for the hero.
/// </summary>
public sealed partial class BlockCollection(Player player)
{
    private readonly StoredBlocks _stored = player.Section<StoredBlocks>();

    public List<Mokuai> Spare => _stored.spare;

    /// <summary>The centre cells of the blocks on the board.</summary>
    public List<MopanCell> Board => _stored.board;

    public uint Experience => _stored.experience;

    public void AddExperience(long amount)
    {
        _stored.experience = (uint)Math.Clamp(_stored.experience + amount, 0, int.MaxValue);
        player.Send(new P_SC_MokuaiExpChange_Ntf { exp = _stored.experience });
    }

    /// <summary>Refuses the request if there isn't that much.</summary>
    public void SpendExperience(uint amount)
    {
        Refusal.If(amount > Experience);
        AddExperience(-amount);
    }

    /// <summary>Rolls a new block and adds it to the spare ones.</summary>
    public Mokuai Create(uint id, byte level = 1)
    {
        var block = Mokuai.generate(id, level, new SubtractiveRandom(player.Game.Random.Next()), player.Game.Items.Generator);
        block.uuid = ItemFactory.NewUuid();
        AddSpare(block);
        return block;
    }

    public MopanCell? FindPlaced(string uuid) => Board.Find(cell => cell.item.uuid == uuid);

    public Mokuai? Find(string uuid) => FindPlaced(uuid)?.item ?? Spare.Find(block => block.uuid == uuid);

    /// <summary>Returns a block or refuses the request. After changing it, call <see cref="Update"/>.</summary>
    public Mokuai Need(string uuid) => Find(uuid) ?? throw new Refusal();

    public void Update(Mokuai block)
    {
        if (FindPlaced(block.uuid) is { } cell)
            TellHero(cell);
        else
            player.Send(new P_SC_UpdateMokuai_Ntf { item = block });
    }

    /// <summary>Removes a spare block and returns it, or refuses the request.</summary>
    public Mokuai TakeSpare(string uuid)
    {
        var block = Need(uuid);
        Refusal.Unless(Spare.Contains(block));
        Spare.Remove(block);
        player.Send(new P_SC_RemoveMokuai_Ntf { uuid = uuid });
        return block;
    }

    /// <summary>Puts a spare block on the board, or moves a placed one. Refuses a place that is locked, taken or outside.</summary>
    public void Place(string uuid, MopanPos centre)
    {
        var block = FindPlaced(uuid) is { } previous ? Lift(previous) : TakeSpare(uuid);
        var covered = centre.cover(block.getInfo().shapeNodes);
        Refusal.Unless(covered.TrueForAll(new BoardLocks(player).IsOpen), SetMopanCommand.CELL_LOCKED);
        Refusal.If(Board.SelectMany(cell => cell.pos.cover(cell.item.getInfo().shapeNodes)).Any(covered.Contains), SetMopanCommand.CELL_TAKEN);

        var placed = new MopanCell { x = (byte)centre.x, y = (byte)centre.y, item = block };
        Board.Add(placed);
        TellHero(placed);
    }

    public void TakeOff(MopanCell cell) => AddSpare(Lift(cell));

    private void AddSpare(Mokuai block)
    {
        Spare.Add(block);
        Update(block);
    }

    private Mokuai Lift(MopanCell cell)
    {
        Board.Remove(cell);
        TellHero(new MopanCell { x = cell.x, y = cell.y, item = new() });
        return cell.item;
    }

    private void TellHero(MopanCell cell)
    {
        // On a floor the change would wipe the gems that the hero has found there.
        Refusal.Unless(player.IsResting());
        player.Act(ActionType.AT_SERVER_UPDATE_UNIT_MOPANCELL, new ProtoC.Action.BODY.ServerUpdateUnitMopan { mopanCell = cell });
    }

    [Record]
    internal sealed partial class StoredBlocks
    {
        public List<Mokuai> spare = [];
        public List<MopanCell> board = [];
        public uint experience;
    }
}
