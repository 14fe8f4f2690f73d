using brav.vrk.battle.logic.team.e;

namespace brav.vrk.battle.perform.common;

/// <summary>Revives the heroes of a guild battle some time after their death. That changes the battle, so it also runs in the validator.</summary>
[RegisterControl(typeof(Battle), LateRoutine = true)]
public sealed partial class Perform_GuildBattleControl(Battle owner) : BattleControlBase(owner), ISaveTail
{
    private const string REVIVE_SCRIPT = "skill/common/fuhuo/fuhuoSelf";

    private readonly List<DeadInfo> m_deadInfoList = [];

    private FrameSynchr frame => getOwner().frame;

    public static void revive(BattleUnit unit)
    {
        unit.revive();
        unit.skill.useSelfCombine(REVIVE_SCRIPT, level: 1);
        unit.attribute.hp = (int)unit.attribute.getTotalHp();
        showControls(unit);
    }

    public void addDeadPlayerInfo(Handle hero)
    {
        uint delay = (uint)GlobalConfigReader.getInstance().guild_battle_revive_time * 1000 / frame.m_frameDelta;
        m_deadInfoList.Add(new DeadInfo { handle = hero, reviveFrame = frame.currentFrame + delay });
    }

    public void dumpTail(Message message) => message.pack(m_deadInfoList);

    public void loadTail(Message message) => message.unpackInto(m_deadInfoList);

    public override void lateRoutine(int deltaTime)
    {
        for (int i = m_deadInfoList.Count - 1; i >= 0; i--)
        {
            DeadInfo dead = m_deadInfoList[i];
            BattleUnit? hero = getOwner().unitPool.findActiveObject(dead.handle);
            if (hero?.isDead() == false)
                showControls(hero); // already revived, for example by a shadow
            else if (dead.reviveFrame > frame.currentFrame)
                continue;
            else if (hero?.isEnterSummation() == false)
                revive(hero);
            m_deadInfoList.RemoveAt(i);
        }
    }

    private static void showControls(BattleUnit hero)
    {
        if (hero.shouldSaveDB())
            EventModule.raise<GuildBattleHeroDeadEvent>(static revived => revived.showUI = true);
    }

    [Record]
    public partial class DeadInfo
    {
        public Handle handle;
        public uint reviveFrame;
    }
}
