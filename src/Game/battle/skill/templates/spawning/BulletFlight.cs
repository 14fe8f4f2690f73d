namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sends a bullet on another flight when its first one ends.</summary>
internal static class BulletFlight
{
    /// <summary>The rebound count of a bullet whose first flight hasn't ended yet.</summary>
    public const byte UNDECIDED = byte.MaxValue;

    public const int ENDLESS = -1;

    /// <summary>Starts the return flight, if the bullet has one left and its creator is still there.</summary>
    public static bool tryTurnBack(Skill skill, BattleUnit bullet)
    {
        if (!bullet.asBullet().shouldReturn || bullet.camp.getCreater(recursively: false) is not { } creator)
            return false;
        bullet.asBullet().shouldReturn = false;
        bullet.collider.param.maxDistance = ENDLESS;
        renew(bullet);
        handOver(skill, bullet, creator, GlobalConfigReader.getInstance().huixuan_template);
        return true;
    }

    /// <summary>Gives the bullet a new handle, so that the skill that fired it no longer finds it.</summary>
    public static void renew(BattleUnit bullet)
    {
        bullet.location.leaveMap();
        bullet.changeSerial();
        bullet.location.enterMap(bullet.location.position, minDistance: 0, autoPadding: false);
    }

    /// <summary>Starts the script that flies the bullet from now on; the bullet is its trigger.</summary>
    public static void handOver(Skill skill, BattleUnit bullet, BattleUnit creator, string path)
    {
        using var _ = Pooled.take(out SkillUseContext context);
        context.copyFrom(skill.context);
        context.setSelf(creator, bullet);
        creator.skill.useSkillCombine(path, context, skill, level: 1);
    }
}
