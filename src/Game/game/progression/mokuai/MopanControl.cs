using brav.vrk.battle.logic.attribute;
using brav.vrk.mokuai;
using brav.vrk.mokuai.e;

public static partial class ProtoC
{
    /// <summary>
    /// A hero's board of magic blocks, which adds their attributes and feeds the gem compass. Only the server checks that
    /// blocks don't overlap and lie on unlocked cells.
    /// </summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class MopanControl : UnitControlBase
    {
        public const int MOPAN_SIZE = 6;
        public const int MOPAN_SIZE_SQ = MOPAN_SIZE * MOPAN_SIZE;

        /// <summary>The centre cells in placement order. Always kept up to date, because only this list is saved.</summary>
        public List<MopanCell> cells = [];

        [NotOnWire] private readonly MopanCell?[] m_mopanCells = new MopanCell?[MOPAN_SIZE_SQ];
        [NotOnWire] private readonly OrderedDictionary<string, MopanCell> m_tmpCells = [];
        [NotOnWire] private MopanControlUpdater? m_mopanUpdater;

        public static bool testSetMokuai(Mokuai block, byte x, byte y) => cover(block, new(x, y)).TrueForAll(static pos => pos.inBounds);

        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            m_mopanUpdater ??= new(getOwner());
            m_mopanUpdater.open();
            getOwner().attribute.addUpdater(m_mopanUpdater);
        }

        // Neither the grid nor the updater is saved. The compass restores its own gems.
        public override void openFromBuff()
        {
            reloadMopanCell();
            open();
        }

        public override void close() => reset();

        public void reset() => load([]);

        /// <summary>Replaces the board with copies of the given centre cells. Leaves the compass as it is.</summary>
        public void load(List<MopanCell> centres)
        {
            cells = centres.ConvertAll(ProtoTypeClone);
            reloadMopanCell();
        }

        /// <summary>Places a copy of a block, or with null clears the one centred there. The caller marks the attributes dirty.</summary>
        /// <returns>False if the block doesn't fit on the board; then nothing has changed.</returns>
        public bool setMokuai(Mokuai? block, byte x, byte y)
        {
            if (block == null)
                unsetMokuai(x, y);
            else if (testSetMokuai(block, x, y))
                place(new MopanCell { x = x, y = y, item = ProtoTypeClone(block) });
            else
                return false;

            resetGem();
            EventModule.raise<MopanChangeEvent>(e => e.uuid = block?.uuid ?? "");
            return true;
        }

        public void unsetMokuai(byte x, byte y)
        {
            if (getCell(new(x, y)) is not { } centre)
                return;
            cells.RemoveAll(cell => cell.pos == centre.pos);
            foreach (MopanPos pos in cover(centre.item, centre.pos))
                setCell(null, pos, isCenter: false);
        }

        /// <summary>Returns null for an empty cell and outside the board.</summary>
        public MopanCell? getCell(MopanPos pos) => pos.inBounds ? m_mopanCells[pos.index] : null;

        /// <summary>Returns the centre cells by block uuid. The next call overwrites the result.</summary>
        public OrderedDictionary<string, MopanCell> getCells()
        {
            m_tmpCells.Clear();
            foreach (MopanCell? cell in m_mopanCells)
            {
                if (cell is { isCenter: true })
                    m_tmpCells.TryAdd(cell.item.uuid, cell);
            }

            return m_tmpCells;
        }

        public int getMokuaiCountByID(uint id) => m_mopanCells.Count(cell => cell is { isCenter: true } && cell.item.id == id);

        /// <summary>Logs the board, one line for each column.</summary>
        public void show()
        {
            debuger.log("\t\t1\t\t2\t\t3\t\t4\t\t5\t\t6");
            foreach (var column in MopanPos.all.GroupBy(static pos => pos.x))
                debuger.log($"{column.Key + 1}:\t\t" + string.Concat(column.Select(pos => (getCell(pos)?.ToString() ?? "x\t") + "\t")));
        }

        private static List<MopanPos> cover(Mokuai block, MopanPos centre) => centre.cover(block.getInfo().shapeNodes);

        private void place(MopanCell centre)
        {
            cells.RemoveAll(cell => cell.pos == centre.pos);
            cells.Add(centre);
            fill(centre);
            debuger.log("设置模块成功 x:{0} y:{1} uuid {2}", centre.x, centre.y, centre.item.uuid);
        }

        private void reloadMopanCell()
        {
            for (var index = 0; index < MOPAN_SIZE_SQ; index++)
                setCell(null, MopanPos.fromIndex(index), isCenter: false);
            cells.ForEach(fill);
        }

        private void fill(MopanCell centre)
        {
            foreach (MopanPos pos in cover(centre.item, centre.pos))
                setCell(centre.item, pos, isCenter: pos == centre.pos);
        }

        private void setCell(Mokuai? block, MopanPos pos, bool isCenter)
        {
            if (!pos.inBounds)
                return;
            m_mopanCells[pos.index] = block == null ? null : new() { x = (byte)pos.x, y = (byte)pos.y, item = block, isCenter = isCenter };
            m_mopanUpdater?.setupMopanCell(pos.index);
        }
    }
}
