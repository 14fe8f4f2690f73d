using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;

public static partial class ProtoC
{
    // Levels give points; the player spends them on the main attributes.
    public partial class AttributeIncreaseControl
    {
        /// <summary>What the server was last asked to store, until it has answered.</summary>
        private IncreaseData? newIncreaseData;

        public int strength => spent.strength;

        public int legerity => spent.legerity;

        public int intellect => spent.intellect;

        public int physique => spent.physique;

        private IncreaseData spent => getOwner().body.hero.charDetailData.increaseData;

        public override bool isEnabled() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_HERO;

        public override void open() => refreshPoint();

        public int getUsedPointSum() => strength + legerity + intellect + physique;

        /// <summary>Counts the free points anew. Who has spent more than there are gets all back.</summary>
        public void refreshPoint()
        {
            uint total = GlobalConfigReader.getInstance().hero_levelup_addpoint * getOwner().attribute.level;
            if (total < getUsedPointSum())
                clearIncrease();
            else
                point = total - (uint)getUsedPointSum();
        }

        /// <summary>Spends a point; the attributes follow once they are next worked out.</summary>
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

        /// <summary>Asks for a point to be spent: the server in the lobby, all players in a battle.</summary>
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

            IncreaseData wanted = ProtoTypeClone(spent);
            wanted.add(type);
            if (newIncreaseData != null && IncreaseData.compare(wanted, newIncreaseData))
                return;
            newIncreaseData = wanted;
            CommandModule.getInstance().addCommand(new SendIncreaseDataCommand(wanted));
        }

        /// <summary>Gives all points back.</summary>
        public void clearIncrease()
        {
            newIncreaseData = null;
            spent.resetData();
            refreshPoint();
            getOwner().attribute.setDuty();
            getOwner().body.hero.charDetailData.resetIncreaseTimes++;
        }

        /// <summary>Takes over what the server has stored.</summary>
        public void setData(IncreaseData data)
        {
            newIncreaseData = null;
            spent.copyFrom(data);
            refreshPoint();
        }
    }
}
