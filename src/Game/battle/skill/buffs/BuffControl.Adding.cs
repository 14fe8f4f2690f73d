using System.Diagnostics.CodeAnalysis;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.ability;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;

public static partial class ProtoC
{
    // Adding a buff that the unit already has adds a layer and resets its lifetime. Otherwise a new buff skill starts.
    public partial class BuffControl
    {
        /// <summary>The value of an ability at which the unit is immune.</summary>
        private const int IMMUNE = 100;

        /// <summary>Adds a buff, or a layer to the existing one.</summary>
        /// <param name="lifeTime">Milliseconds, -1 for no end.</param>
        /// <param name="context">Its user is the buff's originator.</param>
        /// <param name="resetTime">Whether an added layer restarts the buff's templates.</param>
        public bool tryAdd(
            int buffID, byte level, int lifeTime, SkillUseContext context, SkillInfoEx skillInfo, int buffLayerCount,
            ushort skillOriginID, bool resetTime)
        {
            if (!tryAdmit(buffID, skillInfo, ref lifeTime, out BuffInfo? info))
                return false;
            if (findBuff(info, context.originator) is not { } buff)
                return start(info, level, lifeTime, context, skillInfo, buffLayerCount, skillOriginID) != null;

            int layers = buff.getLayer() < info.maxLayer ? buff.getLayer() + 1 : buff.getLayer();
            reset(buff, layers, lifeTime, resetTime);
            return true;
        }

        /// <summary>Adds a buff, or raises the existing one to the given number of layers.</summary>
        public bool tryAddByLayer(
            int buffID, byte level, int lifeTime, SkillUseContext context, SkillInfoEx skillInfo, int buffLayerCount,
            ushort skillOriginID, bool resetTime)
        {
            if (!tryAdmit(buffID, skillInfo, ref lifeTime, out BuffInfo? info))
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

        /// <summary>Adds an endless buff whose originator is the unit itself.</summary>
        public void tryAdd(uint buffID, byte level)
        {
            if (BuffReader.getInstance().getItem(buffID) is not { } info)
                return;

            using var _ = Pooled.take(out SkillUseContext context);
            context.setSelf(getOwner(), getOwner());
            SkillInfoEx skillInfo = SkillReader.getInstance().getSkillInfoByBuff(info);
            tryAdd((int)buffID, level, Skill.ENDLESS, context, skillInfo, buffLayerCount: 1, skillOriginID: 0, resetTime: true);
        }

        /// <summary>Checks whether the unit can receive the buff, and applies its abilities to the lifetime.</summary>
        private bool tryAdmit(int buffID, SkillInfoEx skillInfo, ref int lifeTime, [NotNullWhen(true)] out BuffInfo? info)
        {
            info = null;
            BattleUnit carrier = getOwner();
            if (carrier.isDead())
                return false;
            info = BuffReader.getInstance().getItem((uint)buffID);
            if (info == null || (carrier.isShadow() && info.frameExecute != 0))
                return false;

            if (isImmune(buffID, skillInfo))
            {
                addLog("faild to add buff id: {0}, because has immue ability", buffID);
                return false;
            }
            return lifeTime == Skill.ENDLESS || tryChangeLifeTime(ref lifeTime);
        }

        private bool isImmune(int buffID, SkillInfoEx skillInfo)
        {
            skillInfo.getInfo().id = (ushort)buffID; // ability conditions look up the buff's tags by this id
            using var _ = Pooled.take(out AbilityContext context);
            context.resultSkillInfo = skillInfo;
            int value = getOwner().ability.getAbilityValue(ABILITY_TYPE.AT_IMMUNE_BUFF, 0, skill: null, autoReduce: true, context);
            return value == IMMUNE;
        }

        private bool tryChangeLifeTime(ref int lifeTime)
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
            using var _ = Pooled.take(out SkillUseContext own);
            own.copyFrom(context);
            own.trigger = context.originator;
            own.type = own.body.setTarget(getOwner().handle);
            layers = Math.Min(layers == 0 ? 1 : layers, info.maxLayer);
            Skill? buff = getOwner().getBattle().skillPool.addBuff(skillInfo, own, lifeTime, layers, level, (int)info.id, skillOriginID);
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
