using System.Numerics;
using brav.vrk.battle.perform.etc;

namespace brav.vrk.battle.perform.common;

// Units far from the camera's point of interest, or in a crowd around it, are animated less often.
public sealed partial class Perform_AnimationControl
{
    private const int LOWER_RATE_SQ_DISTANCE = 100;
    private const int NEAR_UNITS_PER_RATE = 15;

    private static int g_total_near_count;

    /// <summary>The number of rendered frames per animator update.</summary>
    private int m_lowerRate = 1;
    private NEARBY_STATE_CODE m_nearby_state;

    private enum NEARBY_STATE_CODE : byte
    {
        NONE,
        NEAR,
        FAR,
    }

    private int getLowerRate()
    {
        if (unit.isBoss() || AnimationWhiteListInfoReader.getInstance().hasUnit(unit.id))
            return 1;
        if (battle.cameraGroupControl.getMainCameraController() is not { } camera)
            return 1;

        var squaredDistance = (int)Vector3.DistanceSquared(unit.location.position.AsEngineVector3(), camera.LookAtPosition);
        bool isNear = squaredDistance < LOWER_RATE_SQ_DISTANCE;
        setNearbyState(isNear ? NEARBY_STATE_CODE.NEAR : NEARBY_STATE_CODE.FAR);
        return isNear ? g_total_near_count / NEAR_UNITS_PER_RATE + 1 : squaredDistance / LOWER_RATE_SQ_DISTANCE;
    }

    private void setNearbyState(NEARBY_STATE_CODE state)
    {
        if (m_nearby_state == NEARBY_STATE_CODE.NEAR)
            g_total_near_count--;
        if (state == NEARBY_STATE_CODE.NEAR)
            g_total_near_count++;
        m_nearby_state = state;
    }
}
