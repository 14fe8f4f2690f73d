using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;

public static partial class ProtoC
{
    // Levels give points; the player spends them on the main attributes.
    public partial class AttributeIncreaseControl
    {
        /// <summary>The points that the player has asked for in the camp, and that no request contains yet.</summary>
        private readonly List<LEVEL_UP_ATTRIBUTE> m_wanted = [];

        /// <summary>What the server has stored last, until the hero has it too.</summary>
        private IncreaseData? m_stored;

        public int strength => spent.strength;

        public int legerity => spent.legerity;

        public int intellect => spent.intellect;

        public int physique => spent.physique;

        private uint earned => GlobalConfigReader.getInstance().hero_levelup_addpoint * getOwner().attribute.level;

        private IncreaseData spent => getOwner().asHero().charDetailData.increaseData;

        public override bool isEnabled() => getOwner().isHero();

        public override void open()
        {
            m_wanted.Clear();
            m_stored = null;
            refreshPoint();
        }

        public int getUsedPointSum() => spent.getSum();

        /// <summary>Recounts the free points. If more are spent than the level allows, all are refunded.</summary>
        public void refreshPoint()
        {
            if (earned < getUsedPointSum())
                clearIncrease();
            else
                point = earned - (uint)getUsedPointSum();
        }

        /// <summary>Spends a point. The attributes change at their next recalculation.</summary>
        public bool addPoint(LEVEL_UP_ATTRIBUTE type)
        {
            if (point == 0)
                return false;
            spent.add(type);
            if (type == LEVEL_UP_ATTRIBUTE.INTELLECT)
                getOwner().attribute.mp += GlobalConfigReader.getInstance().hero_intelligence_mana;
            point--;
            return true;
        }

        /// <summary>Requests spending a point: from the server in the lobby, by an action in a battle.</summary>
        public void tryAddPoint(LEVEL_UP_ATTRIBUTE type)
        {
            if (!getOwner().getBattle().floor.isLobby())
            {
                Action action = ClassObjectPool<Action>.getInstance().get();
                action.type = (byte)ActionType.AT_ADD_ATTRIBUTE;
                (action.body.addAttribute ??= new()).type = (ushort)type;
                FrameCommandUtils.sendAction(action);
                return;
            }

            m_wanted.Add(type);
            CommandModule.getInstance().addCommand(new SendIncreaseDataCommand());
        }

        /// <summary>
        /// Adds the points that the player has asked for to those that the server has stored. Returns null if there are none, or
        /// none left to spend.
        /// </summary>
        public IncreaseData? takeWanted()
        {
            IncreaseData points = ProtoTypeClone(m_stored ?? spent);
            List<LEVEL_UP_ATTRIBUTE> added = [.. m_wanted.Take((int)earned - points.getSum())];
            m_wanted.Clear();
            added.ForEach(points.add);
            return added.Count == 0 ? null : points;
        }

        /// <summary>The server has stored these points. The hero gets them in a later frame.</summary>
        public void onStored(IncreaseData points) => m_stored = IncreaseData.compare(points, spent) ? null : points;

        /// <summary>Refunds all points.</summary>
        public void clearIncrease()
        {
            spent.resetData();
            refreshPoint();
            getOwner().attribute.setDuty();
            if (getOwner().shouldSaveDB())
                GameDataCenter.getInstance().currentCharacter?.getCharDetailData().resetIncreaseTimes += 1;
        }

        /// <summary>Applies the points that the server has stored.</summary>
        public void setData(IncreaseData data)
        {
            spent.copyFrom(data);
            if (m_stored != null && IncreaseData.compare(data, m_stored))
                m_stored = null;
            refreshPoint();
        }
    }
}
