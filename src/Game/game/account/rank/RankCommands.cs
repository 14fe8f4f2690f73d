/*
 * Loads the rankings, and the details of a ranked player, from the server. Each command sends one
 * request and passes the result on as an event; only the fastest passes of a checkpoint go to a
 * handler given by the caller. Most answers hold the whole result, but the floor ranking of this
 * server comes as a count followed by notices with the rows. Several commands nest an event called
 * FinishEvent, and these are separate types, so a listener has to name the command too.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.vrk.rank;

/// <summary>Loads this server's floor ranking. A refusal counts as an empty ranking.</summary>
public sealed class GetFloorRankCommand : CountedLoadCommand
{
    /// <summary>
    /// Gathers the rows of all notices. The event hands out this very list, so a receiver that
    /// keeps it sees it emptied if the same command is started again.
    /// </summary>
    private readonly List<FloorRankData> m_datas = [];

    public override void start()
    {
        // Rows are only ever appended below, so without this a second start would list the earlier
        // ones again.
        m_datas.Clear();
        session.sendLoadFloorRankReq();
        // The answer holds only the number of rows to wait for. With a count of 120, the notices
        // might bring 50, 50 and 20. A refusal expects 0 rows, so the command doesn't wait for
        // notices that won't come.
        onAnswer<P_BC_GetFloorRank_Ack>(ack => expect(ack.code == 0 ? ack.count : 0));
        onAnswer<P_BC_GetFloorRank_Ntf>(notice =>
        {
            // Add the rows before reporting them: the report of the last ones can complete the
            // load, and the event must then find the full list.
            m_datas.AddRange(notice.datas);
            received(notice.datas.Count);
        });
    }

    protected override void onLoaded() => EventModule.raise<FinishLoadFloorRankEvent>(e => e.datas = m_datas);

    public sealed class FinishLoadFloorRankEvent : EventBase
    {
        public List<FloorRankData> datas;
    }
}

/// <summary>Loads the floor ranking of all servers.</summary>
public sealed class GetGlobalFloorRankCommand : SingleAnswerCommand<P_SC_GetGlobalFloorRank_Ack>
{
    protected override void send() => session.sendLoadGlobalFloorRankReq();

    protected override void handle(P_SC_GetGlobalFloorRank_Ack ack) =>
        EventModule.raise<FinishLoadGlobalFloorRankEvent>(e => e.datas = ack.datas);

    public sealed class FinishLoadGlobalFloorRankEvent : EventBase
    {
        public List<GlobalFloorRankData> datas;
    }
}

/// <summary>Loads the ranking by the furthest checkpoint of endless mode.</summary>
public sealed class GetHistoryRankCommand : SingleAnswerCommand<P_SC_GetHistoryRank_Ack>
{
    protected override void send() => session.getHistoryRank();

    protected override void handle(P_SC_GetHistoryRank_Ack ack) => EventModule.raise<FinishEvent>(e => e.rankData = ack.datas);

    public sealed class FinishEvent : EventBase
    {
        public List<HistoryRankData> rankData;
    }
}

/// <summary>Loads the fastest passes of a checkpoint. Screens ask <see cref="LevelRankBank"/> instead.</summary>
public sealed class GetLevelRankCommand(int checkPoint, Action<int, List<LevelRankData>>? handler = null)
    : SingleAnswerCommand<P_SC_GetLevelRank_Ack>
{
    protected override void send() => session.getLevelRank(checkPoint);

    /// <summary>
    /// The answer is passed on with the checkpoint that was asked for, which LevelRankBank needs as
    /// the key of its cache. Without a handler the answer is dropped, as no event is raised here.
    /// </summary>
    protected override void handle(P_SC_GetLevelRank_Ack ack) => handler?.Invoke(checkPoint, ack.datas);
}

/// <summary>Loads the ranking by the number of checkpoints passed with one <see cref="WEAPON_COMBINED_TYPE"/>.</summary>
public sealed class GetWeaponRankCommand(byte weaponType) : SingleAnswerCommand<P_SC_GetWeaponRank_Ack>
{
    protected override void send() => session.getWeaponRank(weaponType);

    /// <summary>
    /// The weapon type comes from the request, so a listener can tell which ranking has arrived
    /// when several were asked for.
    /// </summary>
    protected override void handle(P_SC_GetWeaponRank_Ack ack) =>
        EventModule.raise<FinishEvent>(e => (e.datas, e.index) = (ack.datas, weaponType));

    public sealed class FinishEvent : EventBase
    {
        public List<LevelRankData> datas;
        public byte index; // the weapon type
    }
}

/// <summary>Loads a ranked player's look, equipment and skills. A refusal raises no event.</summary>
public sealed class QueryRankUserCommand(uint userID, byte charIndex) : SingleAnswerCommand<P_SC_QueryRankUserData_Ack>
{
    /// <summary>
    /// Accepts every code as a possible refusal, whatever the reason; handle only tells 0 from the
    /// rest.
    /// </summary>
    protected override bool expectsRefusal(int code) => true;

    protected override void send() => session.queryUserData(userID, charIndex);

    protected override void handle(P_SC_QueryRankUserData_Ack ack)
    {
        if (ack.code == 0)
            announce(ack);
    }

    private static void announce(P_SC_QueryRankUserData_Ack ack) => EventModule.raise<FinishEvent>(e =>
    {
        (e.nickname, e.level, e.preData) = (ack.nickname, ack.level, ack.preData);
        (e.items, e.equipSkills, e.fashions) = (ack.items, ack.equipSkills, ack.fashions);
    });

    public sealed class FinishEvent : EventBase
    {
        public UTF8String nickname;
        public int level;
        public List<Item> items;
        public List<EquipedSkill> equipSkills;
        public PreData preData;
        public List<EquipFashionData> fashions;
    }
}
