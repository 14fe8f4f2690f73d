public static partial class ProtoC
{
    public partial class Skill
    {
        /// <summary>The lifetime of a buff that never expires.</summary>
        public const int ENDLESS = -1;

        private BuffInfo? m_buffInfo;

        public uint getBuffID() => body.buff.buffID;

        public int getLayer() => body.buff.layerCount;

        /// <summary>The index into a parameter list: a buff has one value for each layer, other skills only the first.</summary>
        public int getLayerIndex() => (SKILL_TYPE)type == SKILL_TYPE.ST_BUFF ? getLayer() - 1 : 0;

        /// <summary>The unit that applied the buff.</summary>
        public Handle getBuffOwner() => body.buff.ownerID;

        public BuffInfo? getBuffInfo()
        {
            m_buffInfo ??= BuffReader.getInstance().getItem(body.buff.buffID);
            if (m_buffInfo != null)
                debuger.assert(m_buffInfo.id == body.buff.buffID, $"Buff id is not same, id: {m_buffInfo.id} !={body.buff.buffID}");
            return m_buffInfo;
        }

        /// <summary>Removes layers and restarts the buff with the remaining ones.</summary>
        /// <returns>Whether any layers remain.</returns>
        public bool subLayer(int costCount)
        {
            if (body.buff.layerCount == 0)
                return false;

            int left = body.buff.layerCount - costCount;
            if (left > 0)
            {
                reset(left, body.buff.lifeTime, resetTime: true);
                return true;
            }
            body.buff.layerCount = 0;
            isForceStop = true;
            return false;
        }

        /// <param name="lifeTime">Milliseconds from now, or <see cref="ENDLESS"/>.</param>
        /// <param name="resetTime">Restarts the buff's templates and runs their first frame immediately.</param>
        public void reset(int layerCount, int lifeTime, bool resetTime)
        {
            if (resetTime)
            {
                for (var i = 0; i < templates.Count; i++)
                    templates[i].reset();
                startTime = 0;
                time = 0;
            }
            body.buff.layerCount = layerCount;
            body.buff.lifeTime = lifeTime == ENDLESS ? ENDLESS : time + lifeTime;
            if (resetTime)
                routineLogic((int)m_battle.frame.m_frameDelta);
        }

        /// <summary>Starts the buff's script for being removed or for expiring.</summary>
        private void useDeletePath()
        {
            BuffInfo? info = getBuffInfo();
            if (info == null || m_battle.unitPool.findActiveUnit(context.originator) is not { } originator)
            {
                addLog(null, "buff stop,skip forceDelete and autoDelete call,because originator is null");
                return;
            }

            addLog(null, $"buff stop: forceDelete = {info.forceDeletePath} autoDelete = {info.autoDeletePath}");
            string path = isForceStop && !string.IsNullOrEmpty(info.forceDeletePath) ? info.forceDeletePath : info.autoDeletePath;
            if (!string.IsNullOrEmpty(path))
                originator.skill.useSkillCombine(path, context, this, 1);
        }
    }
}
