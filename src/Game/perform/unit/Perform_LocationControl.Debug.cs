using System.Numerics;
using brav.debug.profile;
using Engine;

namespace brav.vrk.battle.perform.common;

public readonly record struct DebugPerformLocationData(int deltaTime, VInt3 position);

public sealed partial class Perform_LocationControl
{
    private const ushort PROFILE_MESSAGE_ID = 9;
    private const string FORWARD_CUBE = "Prefab/Debug/ForwardCube";
    private const float CUBE_WIDTH = 0.2f;

    /// <summary>Writes every step of the chase to the unit's log.</summary>
    public static bool MOVE_PROFILE;

    /// <summary>Where a hero was shown, while the battle's <see cref="Battle.footPrint"/> switch is on.</summary>
    public readonly List<DebugPerformLocationData> debugHeroPerformPosList = [];

    private Node? m_forwardCube;

    /// <summary>Shows the logic direction of heroes and monsters as a box.</summary>
    public static bool showDebugForward { get; set; }

    public void clearHeroPerformPosList() => debugHeroPerformPosList.Clear();

    private void onDebugRouinePerform(int deltaTime)
    {
        collectHeroPerformPos(deltaTime, m_performPosition);
        if (unitType is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING)
            showForward();
        if (!MOVE_PROFILE || !unit.isHero() || !ProfileModule.getInstance().profileFlag)
            return;
        Message record = Message.staticInstance.ID(PROFILE_MESSAGE_ID);
        record.pack(battle.frame.currentFrame);
        m_performPosition.dump(record);
        ProfileModule.getInstance().addBinLog(record);
    }

    private void collectHeroPerformPos(int deltaTime, VInt3 position)
    {
        if (battle.footPrint && unit.isHero())
            debugHeroPerformPosList.Add(new DebugPerformLocationData(deltaTime, position));
        else
            clearHeroPerformPosList();
    }

    private void showForward()
    {
        if (showDebugForward && !m_forwardCube.IsAlive())
            m_forwardCube = battle.resourceControl.load(FORWARD_CUBE);
        m_forwardCube?.Active = showDebugForward;
        if (!showDebugForward || m_forwardCube == null)
            return;
        float length = unit.getInfo()?.volume ?? 1;
        Vector3 forward = unit.location.forward.AsEngineVector3();
        m_forwardCube.LocalScale = new Vector3(CUBE_WIDTH, CUBE_WIDTH, length);
        m_forwardCube.WorldPosition = m_performPosition.AsEngineVector3() + forward * (length / 2);
        m_forwardCube.Forward = forward;
    }

    private void logMove(string format, int first, int second)
    {
        if (MOVE_PROFILE)
            unit.addLog(format, first, second);
    }

    private void logStep(string format, VInt3 move, int step, int time)
    {
        if (!MOVE_PROFILE || !battle.writeLogFlag)
            return;
        float distance = move.AsEngineVector3().Length();
        unit.addLog(format, (m_performPosition + move).ToString(), distance, step, time, distance * 1000 / Math.Max(step, 1));
    }
}
