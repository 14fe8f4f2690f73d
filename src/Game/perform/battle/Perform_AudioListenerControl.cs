/*
 * Looks up the local player's hero in the late routine and passes its node on only when it differs
 * from the last one, so a hero that gets a new node is picked up again.
 */
using brav.audio;
using Engine;

namespace brav.vrk.battle.perform.common;

/// <summary>Keeps the audio listener on the player's hero.</summary>
[RegisterControl(typeof(Battle), LateRoutine = true)]
public sealed class Perform_AudioListenerControl(Battle owner) : BattlePerformControl(owner)
{
    private Node? m_followed;

    public override void lateRoutine(int deltaTime)
    {
        if (battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_BUILD)
            return;
        if (battle.playerControl.getLocalPlayerBattleUnit()?.pgoControl?.getGameObject() is not { } hero || hero == m_followed)
            return;
        m_followed = hero;
        AudioListenerModule.getInstance().setTraceTarget(hero);
    }

    public override void close()
    {
        // Clears the target only if this control has set one.
        if (m_followed != null)
            AudioListenerModule.getInstance().setTraceTarget(null);
        m_followed = null;
    }
}
