using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    /// <summary>
    /// A hero's magic gas. Every full hundred grants the buff of one of three kinds, drawn at random; holding all three
    /// grants another. Losing gas takes the kinds away again, newest first.
    /// </summary>
    [Record]
    [RegisterControl(typeof(BattleUnit))]
    public partial class MagicGasControl : UnitControlBase
    {
        public const int PER_UNIT_MOQI_MAX = 100;
        public const int MAX_MOQI_CNT = 3;
        public const int MAX_GAS_COUNT = PER_UNIT_MOQI_MAX * MAX_MOQI_CNT;

        /// <summary>Stands for holding all kinds.</summary>
        private const byte ALL_KINDS = 3;

        public int gas;
        public List<byte> gasTypeList = []; // in the order gained

        private bool hasAllKinds => gasTypeList.Count >= MAX_MOQI_CNT;

        private int earnedKinds => Math.Min(gas / PER_UNIT_MOQI_MAX, MAX_MOQI_CNT);

        /// <summary>The buff that a kind of gas gives, or 0.</summary>
        public static int getMagicGasBuff(byte kind)
        {
            var config = GlobalConfigReader.getInstance();
            return kind switch
            {
                0 => config.magic_gas_hand,
                1 => config.magic_gas_foot,
                2 => config.magic_gas_body,
                ALL_KINDS => config.magic_gas_change,
                _ => 0,
            };
        }

        public override bool isEnabled() => getOwner().isHero();

        public override void close()
        {
            gas = 0;
            gasTypeList.Clear();
        }

        public bool checkValid() => !getOwner().isDead();

        /// <summary>The kinds' buffs aren't added: they are carried along with the hero's other buffs.</summary>
        public void copyFrom(MagicGasControl other)
        {
            gas = other.gas;
            gasTypeList.Clear();
            gasTypeList.AddRange(other.gasTypeList);
        }

        /// <summary>What a gem operation costs on the unit's floor.</summary>
        public int getCostGas(BattleUnit unit, uint costID) =>
            TaoismGemCostGasReader.getInstance().getItem(costID)?.infoList
                .FindLast(entry => entry.difficult == unit.getBattle().floor.difficulty)?.cost ?? 0;

        /// <summary>Gives gas to a living hero, and a share of it to the hero's magic bottle as well.</summary>
        public void addGas(int gas)
        {
            if (!checkValid())
                return;
            getOwner().asHero().bag.addMagicBottle(gas);
            addGasToHero(gas);
        }

        public void useMagicBottle()
        {
            if (!checkValid() || getOwner().asHero().bag.getMagicBottle()?.body.magicBottle is not { } bottle)
                return;
            addGasToHero((int)bottle.magicCount);
            bottle.magicCount = 0;
        }

        public void addGasToHero(int gas)
        {
            BattleUnit hero = getOwner();
            int gained = hero.ability.getAbilityValue(ABILITY_TYPE.AT_MAGICGAS_ABSORB, gas, skill: null, autoReduce: true, context: null);
            this.gas += gained;
            if (hasAllKinds)
                return;

            BattleInfoEvent.dispatch(hero, BattleInfoType.Moqi, gained);
            while (gasTypeList.Count < earnedKinds)
                gainKind();
        }

        public void reduceGas(int gas)
        {
            if (!checkValid())
                return;
            BattleInfoEvent.dispatch(getOwner(), BattleInfoType.Moqi, -gas);
            this.gas = Math.Max(this.gas - gas, 0);
            while (gasTypeList.Count > earnedKinds)
                loseKind();
        }

        private void gainKind()
        {
            Span<byte> candidates = stackalloc byte[MAX_MOQI_CNT];
            var count = 0;
            for (byte kind = 0; kind < MAX_MOQI_CNT; kind++)
                if (!gasTypeList.Contains(kind))
                    candidates[count++] = kind;

            byte drawn = candidates[getOwner().getBattle().randomGenerator.getNextRandomNumber(0, count - 1)];
            gasTypeList.Add(drawn);
            getOwner().buff.tryAdd((uint)getMagicGasBuff(drawn), level: 1);
            if (hasAllKinds)
                transform();
        }

        private void transform()
        {
            int onceID = GlobalConfigReader.getInstance().magic_gas_change_once;
            if (BuffReader.getInstance().getItem((uint)onceID) is not { } once)
                return;
            BattleUnit hero = getOwner();
            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(hero, hero);
            SkillInfoEx definition = SkillReader.getInstance().getSkillInfoByBuff(once);
            hero.buff.tryAdd(onceID, level: 1, lifeTime: 0, context, definition, buffLayerCount: 1, skillOriginID: 0, resetTime: true);
            hero.buff.tryAdd((uint)getMagicGasBuff(ALL_KINDS), level: 1);
        }

        private void loseKind()
        {
            BuffControl buffs = getOwner().buff;
            if (hasAllKinds)
                buffs.removeBuff((uint)getMagicGasBuff(ALL_KINDS));
            byte newest = gasTypeList[^1];
            gasTypeList.RemoveAt(gasTypeList.Count - 1);
            buffs.removeBuff((uint)getMagicGasBuff(newest));
        }
    }
}
