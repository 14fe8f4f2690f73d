using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;

public static partial class ProtoC
{
    // Levels give points; the player spends them on the main attributes.
    public partial class AttributeIncreaseControl
    {
        /// <summary>The points that were last sent to the server, until they are recounted.</summary>
        private IncreaseData? newIncreaseData;

        public int strength => spent.strength;

        public int legerity => spent.legerity;

        public int intellect => spent.intellect;

        public int physique => spent.physique;

        private IncreaseData spent => getOwner().body.hero.charDetailData.increaseData;

        public override bool isEnabled() => getOwner().isHero();

        public override void open() => refreshPoint();

        public int getUsedPointSum() => strength + legerity + intellect + physique;

        /// <summary>Recounts the free points. If more are spent than the level allows, all are refunded.</summary>
        public void refreshPoint()
        {
            newIncreaseData = null;
            uint total = GlobalConfigReader.getInstance().hero_levelup_addpoint * getOwner().attribute.level;
            if (total < getUsedPointSum())
                clearIncrease();
            else
                point = total - (uint)getUsedPointSum();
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

            IncreaseData wanted = ProtoTypeClone(spent);
            wanted.add(type);
            if (newIncreaseData != null && IncreaseData.compare(wanted, newIncreaseData))
                return;
            newIncreaseData = wanted;
            CommandModule.getInstance().addCommand(new SendIncreaseDataCommand(wanted));
        }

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
            refreshPoint();
        }
    }
}
