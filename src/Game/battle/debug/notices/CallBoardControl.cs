using brav.vrk.battle.logic.expression;
using Engine.Graphics;

public static partial class ProtoC
{
    /// <summary>
    /// The boards that skills post over the battle: a tip and a buff counter for each unit, and one damage figure. A board
    /// is visible up to its end frame and is reused by the next posting. Durations are in milliseconds.
    /// </summary>
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class CallBoardControl : BattleControlBase
    {
        private readonly Dictionary<Handle, Board> m_tipBoards = [];
        private readonly Dictionary<Handle, Board> m_unitBoards = [];
        private readonly Board m_battleBoard = new();

        public Board? getTipBoard(Handle unitHandle) => m_tipBoards.GetValueOrDefault(unitHandle);

        public Board? getUnitBoard(Handle unitHandle) => m_unitBoards.GetValueOrDefault(unitHandle);

        public Board getBattleBoard() => m_battleBoard;

        public void setupBoardBattle(byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration,
            uint damage, Handle unitHandle) =>
            post(m_battleBoard, pivotType, offsetX, offsetY, limitWidth, color, duration).battle = new(damage, unitHandle);

        /// <summary>Does nothing for an unknown text.</summary>
        public void setupBoardTip(byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration,
            uint textID, Handle unitHandle)
        {
            if (BubbleTextInfoReader.getInstance().getItem(textID)?.text.getText() is { } text)
                post(boardOf(m_tipBoards, unitHandle), pivotType, offsetX, offsetY, limitWidth, color, duration).tip = new(text);
        }

        public void setupBoardUnit(byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration,
            uint buffID, Handle unitHandle, string icon) =>
            setupBoardUnitByRefUnit(pivotType, offsetX, offsetY, limitWidth, color, duration, buffID, unitHandle, unitHandle, icon);

        /// <summary>Shows one unit the buff that another unit carries.</summary>
        public void setupBoardUnitByRefUnit(byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration,
            uint buffID, Handle unitHandle, Handle buffUnitHandle, string icon) =>
            post(boardOf(m_unitBoards, unitHandle), pivotType, offsetX, offsetY, limitWidth, color, duration).unit =
                new(buffID, buffUnitHandle, icon);

        public override void close()
        {
            m_unitBoards.Clear();
            m_tipBoards.Clear();
        }

        private static Board boardOf(Dictionary<Handle, Board> boards, Handle unit)
        {
            if (!boards.TryGetValue(unit, out var board))
                boards[unit] = board = new Board();
            return board;
        }

        private Board post(Board board, byte pivotType, int offsetX, int offsetY, int limitWidth, Color color, int duration)
        {
            (board.pivotType, board.offsetX, board.offsetY, board.limitWidth, board.color) = (pivotType, offsetX, offsetY, limitWidth, color);
            board.startFrame = getOwner().frame.getCurrentFrame();
            board.endFrame = board.startFrame + (uint)duration / getOwner().frame.m_frameDelta;
            return board;
        }

        public sealed class Board
        {
            public byte pivotType;
            public int offsetX;
            public int offsetY;
            public int limitWidth;
            public Color color;
            public uint startFrame;
            public uint endFrame;

            // What the board shows, by its kind.
            public Tip tip;
            public Battle? battle;
            public Unit unit;

            public readonly record struct Tip(string text);

            public readonly record struct Battle(uint damage, Handle attackerUnitHandle);

            public readonly record struct Unit(uint buffID, Handle buffUnitHandle, string icon);
        }
    }
}
