/*
 * Records the linked hero's action in a ring and plays back an older one on the shadow. The ring's
 * size and index come from the logic's ShadowControl and are only read here. Each routine writes
 * the slot before the index, then hands the slot at the index to mirror, which decides whether the
 * shadow may take it over.
 */
using brav.vrk.battle.perform.action;

namespace brav.vrk.battle.perform.common;

/// <summary>Makes a shadow stand and move as its hero did some frames ago.</summary>
[RegisterControl(typeof(BattleUnit), Routine = true)]
public sealed class Perform_ShadowControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private const int DEFAULT_FRAME_LATER = 15;

    /// <summary>The hero's visual actions, by position in the ring of the logic's <see cref="ShadowControl"/>.</summary>
    private UNIT_ACTION_TYPE[] m_actions = new UNIT_ACTION_TYPE[DEFAULT_FRAME_LATER];

    public override bool isEnabled() => unitType == UNIT_TYPE.HT_SHADOW && base.isEnabled();

    public override void routine(int deltaTime)
    {
        ShadowControl ring = unit.asShadow().control;
        if (ring.frameLater == 0 || unit.getLinkUnit() is not { performActionControl: { } heroAction } hero)
            return;
        // Covers the index as well as the length, so both accesses below stay inside the array
        // even if the index lies beyond frameLater. The array only grows.
        int needed = Math.Max(ring.frameLater, ring.index + 1);
        if (m_actions.Length < needed)
            Array.Resize(ref m_actions, needed);

        // Steps back with a wrap: with frameLater 15, index 0 gives slot 14 and index 6 gives slot
        // 5.
        int previous = (ring.index == 0 ? ring.frameLater : ring.index) - 1;
        m_actions[previous] = hero.action.isLocked(autoRelease: false) ? UNIT_ACTION_TYPE.UAT_IDLE : heroAction.getLastActionType();
        mirror(m_actions[ring.index]);
    }

    protected override void init() => Array.Clear(m_actions);

    private static bool isMirrored(UNIT_ACTION_TYPE type) =>
        type is UNIT_ACTION_TYPE.UAT_IDLE or UNIT_ACTION_TYPE.UAT_MOVE or UNIT_ACTION_TYPE.UAT_SHADOW_MOVE;

    private void mirror(UNIT_ACTION_TYPE recorded)
    {
        Perform_ActionControl own = unit.performActionControl!;
        UNIT_ACTION_TYPE current = own.getLastActionType();
        if (current == recorded)
            return;
        if (recorded == UNIT_ACTION_TYPE.UAT_REPEL)
            recorded = UNIT_ACTION_TYPE.UAT_IDLE;
        // An action outside the mirrored kinds is neither copied to the shadow nor cut short on
        // it.
        if (isMirrored(recorded) && (current == UNIT_ACTION_TYPE.UAT_NONE || isMirrored(current)))
            own.setLastActionType(recorded);
    }
}
