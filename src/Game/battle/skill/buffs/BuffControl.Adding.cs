using System.Diagnostics.CodeAnalysis;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    // A buff that the unit has already gets another layer and a whole new life; any other begins as a skill of its own.
    public partial class BuffControl
    {
        /// <summary>The value of an ability at which the unit is immune.</summary>
        private const int IMMUNE = 100;

        /// <summary>Adds a buff, or a layer to the one that is there.</summary>
        /// <param name="lifeTime">Milliseconds, -1 for no end.</param>
        /// <param name="context">Its user is the buff's originator.</param>
        /// <param name="resetTime">What the buff does begins anew with the added layer.</param>
        public bool tryAdd(
            int buffID, byte level, int lifeTime, SkillUseContext context, SkillInfoEx skillInfo, int buffLayerCount,
            ushort skillOriginID, bool resetTime)
        {
            if (!admits(buffID, skillInfo, ref lifeTime, out BuffInfo? info))
                return false;
            if (findBuff(info, context.originator) is not { } buff)
                return start(info, level, lifeTime, context, skillInfo, buffLayerCount, skillOriginID) != null;

            int layers = buff.getLayer() < info.maxLayer ? buff.getLayer() + 1 : buff.getLayer();
            reset(buff, layers, lifeTime, resetTime);
            return true;
        }

        /// <summary>Adds a buff, or gives the one that is there so many layers, unless it has them.</summary>
        public bool tryAddByLayer(
            int buffID, byte level, int lifeTime, SkillUseContext context, SkillInfoEx skillInfo, int buffLayerCount,
            ushort skillOriginID, bool resetTime)
        {
            if (!admits(buffID, skillInfo, ref lifeTime, out BuffInfo? info))
                return false;
            if (findBuff(info, context.originator) is not { } buff)
            {
                start(info, level, lifeTime, context, skillInfo, buffLayerCount, skillOriginID);
                return true;
            }

            if (buff.getLayer() >= buffLayerCount)
                return false;
            reset(buff, Math.Min(buffLayerCount, info.maxLayer), lifeTime, resetTime);
            return true;
        }

        /// <summary>Adds a buff without end that comes from the unit itself.</summary>
        public void tryAdd(uint buffID, byte level)
        {
            if (BuffReader.getInstance().getItem(buffID) is not { } info)
                return;

            SkillUseContext context = ClassObjectPool<SkillUseContext>.getInstance().get();
            context.setSelf(getOwner(), getOwner());
            SkillInfoEx skillInfo = SkillReader.getInstance().getSkillInfoByBuff(info);
            tryAdd((int)buffID, level, Skill.ENDLESS, context, skillInfo, buffLayerCount: 1, skillOriginID: 0, resetTime: true);
            ClassObjectPool<SkillUseContext>.getInstance().release(context);
        }

        /// <summary>Whether the unit takes the buff at all, and for how long.</summary>
        private bool admits(int buffID, SkillInfoEx skillInfo, ref int lifeTime, [NotNullWhen(true)] out BuffInfo? info)
        {
            info = null;
            BattleUnit carrier = getOwner();
            if (carrier.isDead())
                return false;
            info = BuffReader.getInstance().getItem((uint)buffID);
            if (info == null || (UNIT_TYPE)carrier.type == UNIT_TYPE.HT_SHADOW && info.frameExecute != 0)
                return false;

            if (isImmune(buffID, skillInfo))
            {
                addLog("faild to add buff id: {0}, because has immue ability", buffID);
                return false;
            }
            return lifeTime == Skill.ENDLESS || changeLifeTime(ref lifeTime);
        }

        private bool isImmune(int buffID, SkillInfoEx skillInfo)
        {
            skillInfo.getInfo().id = (ushort)buffID; // by which conditions find the buff's tags
            AbilityContext context = ClassObjectPool<AbilityContext>.getInstance().get();
            context.resultSkillInfo = skillInfo;
            int value = getOwner().ability.getAbilityValue(ABILITY_TYPE.AT_IMMUNE_BUFF, 0, skill: null, autoReduce: true, context);
            ClassObjectPool<AbilityContext>.getInstance().release(context);
            return value == IMMUNE;
        }

        private bool changeLifeTime(ref int lifeTime)
        {
            int change = getOwner().ability.getAbilityValue(
                ABILITY_TYPE.AT_CHANGE_BUFF_LIFETIME, 0, skill: null, autoReduce: false, context: null);
            if (change == 0)
                return true;

            addLog("change buff life time by ability num: {0}", change);
            lifeTime += change;
            if (lifeTime >= 0)
                return true;
            addLog("skip add buff because buff lifetime is changed to negative");
            return false;
        }

        private void reset(Skill buff, int layers, int lifeTime, bool resetTime)
        {
            buff.reset(layers, lifeTime, resetTime);
            logAdded("reset buff :{0} buffID:{1} lifeTime:{2} buffLayerCount:{3} ", buff, buff.getBuffID(), lifeTime, layers);
        }

        private Skill? start(
            BuffInfo info, byte level, int lifeTime, SkillUseContext context, SkillInfoEx skillInfo, int layers, ushort skillOriginID)
        {
            SkillUseContext own = ClassObjectPool<SkillUseContext>.getInstance().get();
            own.copyFrom(context);
            own.trigger = context.originator;
            own.type = own.body.setTarget(getOwner().handle);
            layers = Math.Min(layers == 0 ? 1 : layers, info.maxLayer);
            Skill? buff = getOwner().getBattle().skillPool.addBuff(skillInfo, own, lifeTime, layers, level, (int)info.id, skillOriginID);
            ClassObjectPool<SkillUseContext>.getInstance().release(own);
            if (buff != null)
                buffs.Add(buff.handle);
            logAdded("add buff :{0} buffID:{1} lifeTime:{2} buffLayerCount:{3} ", buff, info.id, lifeTime, layers);
            return buff;
        }

        private void logAdded(string format, Skill? buff, uint buffID, int lifeTime, int layers)
        {
            if (isLogged)
                getOwner().addLog(format, buff?.handle.ToString(), buffID, lifeTime, layers);
        }

        private void addLog(string format, params ReadOnlySpan<FormatValue> args)
        {
            if (isLogged)
                getOwner().addLog(format, args);
        }
    }
}
