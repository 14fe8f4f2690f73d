using System.Numerics;
using brav.vrk.battle.perform.common;

namespace brav.vrk.battle.perform.action;

/// <summary>Drops a hero onto the floor's entrance.</summary>
public sealed class Perform_LandingAction(BattleUnit owner) : Perform_Action(owner)
{
    private const string SMOKE = "Effects/Prefab/Common/jump_smoke";
    private const int SMOKE_OFFSET = -200;
    private const int LANDENDTIME = 100;
    private const float MAX_HEIGHT = 15;
    private const float START_SPEED = 0.04f; // units per millisecond

    private ParticleItem? m_particleItem;
    private float m_height;
    private float m_speed;
    private float m_acceleration;

    private Perform_EntranceControl? entrance => battle.getControl<Perform_EntranceControl>();

    private BattleAction? landing =>
        m_owner.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL) is { type: (byte)UNIT_ACTION_TYPE.UAT_LANDING } action ? action : null;

    public override void onStart()
    {
        m_owner.performActionControl!.isLanded = false;
        entrance?.putParticle();

        // The acceleration that brings the height to 0 just when the action ends.
        float fallTime = Math.Max((landing?.body.landing.time ?? 0) - BattleAction.LANDING_WAITTIME, 1);
        m_speed = START_SPEED;
        m_acceleration = (MAX_HEIGHT - START_SPEED * fallTime) * 2 / fallTime / fallTime;
        setHeight(MAX_HEIGHT);
    }

    public override void onRoutine(int deltaTime)
    {
        if (m_particleItem != null || landing is not { body.landing.startLanding: not 0 } action)
            return;
        float height = m_height - deltaTime * (m_speed + deltaTime * m_acceleration / 2);
        m_speed += deltaTime * m_acceleration;
        if (height <= 0 || action.getLeftTime() <= LANDENDTIME)
        {
            height = 0;
            m_particleItem = m_owner.pgoControl!.showEffect(SMOKE, new() { offset = new VInt3(SMOKE_OFFSET, SMOKE_OFFSET, SMOKE_OFFSET) });
            // The unit's node is still at the previous frame's height, so the smoke has to be moved down.
            m_particleItem?.particle!.WorldPosition -= new Vector3(0, m_height, 0);
        }
        setHeight(height);
    }

    public override void onStop()
    {
        m_owner.performActionControl!.isLanded = true;
        setHeight(0);
    }

    public override void release()
    {
        battle.perform_particleControl?.removeParticle(m_particleItem);
        m_particleItem = null;
        entrance?.finishLanding();
    }

    private void setHeight(float height)
    {
        m_height = height;
        m_owner.pgoControl!.setPositionY(height);
    }
}
