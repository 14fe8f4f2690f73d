using System.Text;

namespace LocalServer.Game;

// A battle is stored as a header plus pieces of its action file, so that each save only rewrites the last piece.
public sealed partial class BattleHost
{
    /// <summary>Once a piece has this many bytes, a new one begins.</summary>
    private const int PieceSize = 4 * 1024;

    private int _fullPieces;
    private int _fullLength;

    /// <summary>Set for a copy that only repeats the leave of one hero; such a copy is never stored.</summary>
    private bool _isCopy;

    /// <summary>Returns null if no such battle is stored.</summary>
    internal static BattleHost? Load(GameServer game, string id)
    {
        var head = game.Store.Get<Head>(KeyOf(id));
        if (head.param is not [var param])
            return null;

        param.corpse = Encoding.UTF8.GetString([.. head.corpse]);
        var host = new BattleHost(game, id, param)
        {
            Rules = head.frame > 0 ? head.rules : game.BattleRules,
            _lastIndex = head.lastIndex,
            _fullPieces = head.pieceCount,
            _firstFrame = head.frame,
        };
        host.Record.Add(head.frame, []);
        for (var i = 0; i < head.pieceCount; i++)
            host.Record.Restore(head.frame, [.. game.Store.Get<Piece>(KeyOf(id, i)).bytes]);
        host._fullLength = host.Record.Length;
        host.Visitors.UnionWith(head.visitors.Select(visitor => new Player(new User(game, visitor.userID), visitor.index)));
        return host;
    }

    internal void Save()
    {
        if (IsResting || _isCopy)
            return;

        var (pieces, length) = (_fullPieces, Record.Length);
        if (length > _fullLength)
            game.Store.Get<Piece>(KeyOf(id, pieces++)).bytes = [.. Record.ActionFile[_fullLength..]];
        var head = game.Store.Get<Head>(KeyOf(id));
        (head.param, head.frame, head.lastIndex, head.pieceCount) = ([param], Record.Frame, _lastIndex, pieces);
        head.corpse = [.. Encoding.UTF8.GetBytes(param.corpse)];
        head.rules = Rules;
        head.visitors = [.. Visitors.Select(player => new Census.Entry { userID = player.ID, index = (byte)player.Index })];
        if (length - _fullLength >= PieceSize)
            game.AfterCommit(() => (_fullPieces, _fullLength) = (pieces, length));
    }

    internal void Delete()
    {
        game.Store.Delete<Head>(KeyOf(id));
        for (var i = 0; i <= _fullPieces; i++)
            game.Store.Delete<Piece>(KeyOf(id, i));
    }

    /// <summary>Returns a private copy whose record ends just before a frame.</summary>
    /// <param name="length">The length of the action file before that frame.</param>
    internal BattleHost CopyBefore(uint frame, int length)
    {
        var copy = new BattleHost(game, id, param) { _lastIndex = _lastIndex, _isCopy = true };
        copy.Record.Restore(frame - 1, Record.ActionFile[..length]);
        copy.Visitors.UnionWith(Visitors);
        return copy;
    }

    private static string KeyOf(string id, int? piece = null) => $"battle/{id}/{piece}";

    [Record]
    internal sealed partial class Head
    {
        public List<BattleBuildParam> param = []; // empty for a battle that isn't stored
        public uint frame;
        public uint lastIndex;
        public int pieceCount;
        public List<Census.Entry> visitors = [];
        public List<byte> corpse = [];
        public string rules = "";
    }

    [Record]
    internal sealed partial class Piece
    {
        public List<byte> bytes = [];
    }
}
