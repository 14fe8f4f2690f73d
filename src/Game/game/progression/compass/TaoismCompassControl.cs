using brav.vrk.battle.logic.attribute;

public static partial class ProtoC
{
    /// <summary>
    /// A hero's gem compass: three rings (layer 1 is the inner one) of four cells, clockwise from the top left. Each mask
    /// holds one ring, four bits for each cell.
    /// </summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class TaoismCompassControl : UnitControlBase
    {
        public const int INNER_LAYER = 1;
        public const int MIDDLE_LAYER = 2;
        public const int OUTER_LAYER = 3;
        public const int POS_CNT = 4;

        private const int GEM_BITS = 4;
        private const int GEM_MASK = 0xF;
        private const int RING_MASK = 0xFFFF;

        public int mask1;
        public int mask2;
        public int mask3;
        public TaoismCompassRevertInfo revertInfo = TaoismCompassRevertInfo.none();

        [NotOnWire] private TaoismCompassControlUpdater? m_taoismCompassControlUpdater;

        /// <summary>The ability slots. A corner's number is the position of its column.</summary>
        public enum ABILITY_TYPE
        {
            AT_LEFT_TOP,
            AT_RIGHT_TOP,
            AT_RIGHT_BOTTOM,
            AT_LEFT_BOTTOM,
            AT_INNER,
            AT_COUNT,
        }

        public static int getGemByMask(int mask, int pos) => (mask >> (pos * GEM_BITS)) & GEM_MASK;

        public static int setMask(int mask, int pos, int gem) =>
            (mask & ~(GEM_MASK << (pos * GEM_BITS))) | ((gem & GEM_MASK) << (pos * GEM_BITS));

        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            m_taoismCompassControlUpdater = new TaoismCompassControlUpdater(getOwner());
            m_taoismCompassControlUpdater.open();
            getOwner().attribute.addUpdater(m_taoismCompassControlUpdater);
            initAbilities();
        }

        // The updater isn't saved; its slots are derived again from the gems.
        public override void openFromBuff() => open();

        public override void close()
        {
            m_taoismCompassControlUpdater = null;
            clear();
        }

        public void clear() => (mask1, mask2, mask3, revertInfo) = (0, 0, 0, TaoismCompassRevertInfo.none());

        /// <summary>Removes all gems and their abilities.</summary>
        public void reset()
        {
            clear();
            setupAbilities(withInner: true);
        }

        /// <summary>Copies the gems and the last placement, but leaves the abilities as they are.</summary>
        public void copyFrom(TaoismCompassControl other) =>
            (mask1, mask2, mask3, revertInfo) = (other.mask1, other.mask2, other.mask3, ProtoTypeClone(other.revertInfo));

        /// <summary>Takes over the compass of the floor before, without granting one-time buffs again.</summary>
        public void loadFrom(TaoismCompassControl other)
        {
            copyFrom(other);
            initAbilities();
        }

        /// <summary>Returns 0 for an empty cell or an unknown layer.</summary>
        public int getGem(int layer, int pos) =>
            getGemByMask(layer switch { INNER_LAYER => mask1, MIDDLE_LAYER => mask2, OUTER_LAYER => mask3, _ => 0 }, pos);

        public bool hasGem(int layer, int pos) => getGem(layer, pos) != 0;

        public bool hasGem(int layer) => countGems(layer) > 0;

        public int getGemSum() => countGems(INNER_LAYER) + countGems(MIDDLE_LAYER) + countGems(OUTER_LAYER);

        /// <summary>Writes a cell. The caller marks the unit's attributes dirty, as after all changes below.</summary>
        public void setGem(int layer, int pos, GEM_TYPE gem)
        {
            if (layer == INNER_LAYER)
                mask1 = setMask(mask1, pos, (int)gem);
            else if (layer == MIDDLE_LAYER)
                mask2 = setMask(mask2, pos, (int)gem);
            else if (layer == OUTER_LAYER)
                mask3 = setMask(mask3, pos, (int)gem);
            setupAbilities(withInner: layer == INNER_LAYER);
        }

        /// <summary>Writes a cell for the board or a skill, which can't be taken back.</summary>
        public void setupGem(int layer, int pos, GEM_TYPE gem) => setGem(layer, pos, gem);

        /// <summary>Places an altar's gem and remembers what it replaced.</summary>
        public void attachGemPlan(int layer, int pos, GEM_TYPE gem)
        {
            revertInfo.frame = getOwner().getBattle().frame.currentFrame;
            (revertInfo.layer, revertInfo.pos, revertInfo.gem) = ((byte)layer, (byte)pos, (byte)getGem(layer, pos));
            setGem(layer, pos, gem);
        }

        /// <summary>Takes back the last gem that was placed at an altar.</summary>
        public void revert()
        {
            if (revertInfo.hasPlacement())
                setGem(revertInfo.layer, revertInfo.pos, (GEM_TYPE)revertInfo.gem);
        }

        /// <summary>Turns the middle ring clockwise.</summary>
        public void turnRight() => turnClockwise(1);

        public void turnLeft() => turnClockwise(POS_CNT - 1);

        private void turnClockwise(int steps)
        {
            mask2 = ((mask2 << (steps * GEM_BITS)) | (mask2 >> ((POS_CNT - steps) * GEM_BITS))) & RING_MASK;
            setupAbilities(withInner: false);
            if (revertInfo.layer == MIDDLE_LAYER)
                revertInfo.pos = (byte)((revertInfo.pos + steps) % POS_CNT);
        }

        private int countGems(int layer)
        {
            var count = 0;
            for (var pos = 0; pos < POS_CNT; pos++)
                count += hasGem(layer, pos) ? 1 : 0;
            return count;
        }

        private void setupAbilities(bool withInner)
        {
            for (ABILITY_TYPE corner = 0; corner < ABILITY_TYPE.AT_INNER; corner++)
                m_taoismCompassControlUpdater?.setupAbility(corner);
            if (withInner)
                m_taoismCompassControlUpdater?.setupInnerAbility();
        }

        private void initAbilities()
        {
            for (ABILITY_TYPE slot = 0; slot < ABILITY_TYPE.AT_COUNT; slot++)
                m_taoismCompassControlUpdater?.initAbility(slot);
        }
    }

    /// <summary>The gem placed last, to take it back.</summary>
    [Record]
    public partial class TaoismCompassRevertInfo
    {
        public const byte NONE = 255;

        public uint frame;
        public byte layer; // NONE if there is nothing to take back
        public byte pos;
        public byte gem; // what the cell held before

        public static TaoismCompassRevertInfo none() => new() { layer = NONE, pos = NONE, gem = NONE };

        public bool hasPlacement() => layer != NONE;
    }
}
