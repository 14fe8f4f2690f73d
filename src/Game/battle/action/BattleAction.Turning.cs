public static partial class ProtoC
{
    // Actions that turn a unit: fear, which changes its direction at random, and turning towards another unit.
    public partial class BattleAction
    {
        private const int FEAR_MAX_TURN = 90; // degrees

        private void doStart_Fear() => doStart_Move();

        /// <summary>
        /// Ends the fear when the unit is dead, gone or locked by something else.
        /// </summary>
        private bool doRoutine_Fear(int deltaTime)
        {
            if (getUnit() is not { } unit || unit.isDead() || unit.action.isLocked(autoRelease: false))
                return false;

            // Must come before the next line, because a new direction is worked out from the move
            // direction of the previous frame.
            calcForward(unit);
            unit.location.moveDirection = body.fear.forWard.normalized;
            unit.location.forward = body.fear.forWard;
            VInt3 destination = advance(unit, deltaTime);
            freeCollider(unit);
            // The result is ignored, so a unit that runs into an obstacle stays afraid and can get
            // away with a later turn.
            unit.collider.move(deltaTime, destination, unit.collider.param);
            return true;
        }

        private void doStop_Fear() => stopRunning();

        /// <summary>Chooses another direction from time to time.</summary>
        private void calcForward(BattleUnit unit)
        {
            int now = m_battle.getTime();
            if (now - body.fear.lastSetForwardTime < body.fear.setForwardInterval)
                return;
            body.fear.lastSetForwardTime = now;
            // The turn is relative to the current move direction: a draw of 30 turns the unit by
            // 30 degrees, and no single draw turns it right back.
            int angle = m_battle.randomGenerator.getNextRandomNumber(-FEAR_MAX_TURN, FEAR_MAX_TURN);
            body.fear.forWard = MathUtils.Mul(new Rot(angle * VInt.Deg2Rad), unit.location.moveDirection);
        }

        private void doStart_Rotate() => addAnimation(AnimationPlayParam.Rotate);

        private bool doRoutine_Rotate(int deltaTime)
        {
            if (getUnit() is not { location.isInMap: true } unit || unit.isDead()
                || m_battle.unitPool.findActiveObject(body.rotate.target) is not { location.isInMap: true } target)
                return false;

            LocationControl location = unit.location;
            if (location.moveDirection.magnitude > MIN_DIRECTION)
                location.moveDirection = VInt3.zero;
            VInt3 toTarget = target.location.position - location.position;
            // Without the height difference, the angle is measured on the ground only.
            toTarget.y = VInt.Zero;
            VInt angle = VInt3.Angle(location.forward, toTarget);
            // Facing the target doesn't end the action: it goes on, and turns the unit again when
            // the target moves out of the threshold.
            if (angle <= body.rotate.threshold)
                return true;

            VInt step = deltaTime * unit.attribute.getRotateSpeed(); // degrees in this frame
            // The last step takes the target's exact direction instead of overshooting it. An
            // angle of 25 degrees with steps of 10 is turned as 10, 10 and then the remaining 5.
            bool isLastStep = angle <= step;
            if (isLastStep)
            {
                location.forward = toTarget.normalized;
            }
            else
            {
                // The sign of the cross product gives the side: facing +z with the target towards
                // -x yields a positive value, so left. A target straight behind yields 0 and also
                // counts as left. The last step doesn't come here and keeps the stored side.
                body.rotate.isTurnLeft = location.forward.x * toTarget.z - location.forward.z * toTarget.x >= VInt.Zero;
                VInt turn = (body.rotate.isTurnLeft ? step : -step) * VInt.Deg2Rad;
                location.forward = MathUtils.Mul(new Rot(turn), location.forward);
            }

            if (isLogged)
                unit.addLog(
                    isLastStep ? "rotate unit {1} target {2} set forward = movedir:{0}" : "rotate unit {1} target {2} set forward to {0}",
                    location.forward.ToString(), location.position.ToString(), target.location.position.ToString());
            unit.animation?.setRotateSign(body.rotate.isTurnLeft ? (byte)0 : (byte)1);
            return true;
        }

        private void doStop_Rotate() => removeAnimation(AnimationPlayParam.Rotate);
    }
}
