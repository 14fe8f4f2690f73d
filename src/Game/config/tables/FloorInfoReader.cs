namespace brav.vrk.battle.logic.floor;

/// <summary>Every floor of every difficulty, with its variants.</summary>
public sealed class FloorInfoReader : DataReader<FloorInfoReader, FloorInfo>
{
    private readonly Dictionary<uint, Dictionary<uint, FloorDetailInfo>> m_difficultyMap = [];

    /// <summary>Chooses a floor's variant. The server is told the result; no battle repeats the draw.</summary>
    private static Random g_floorInfoRandomGen => Engine.World.Random;

    /// <summary>Floors aren't looked up by difficulty alone: this always fails.</summary>
    public override FloorInfo? getItem(uint id)
    {
        debuger.assert(false);
        return null;
    }

    public FloorDetailInfo getDetailInfo(uint difficulty, uint floor)
    {
        FloorDetailInfo? detail = findDetail(difficulty, floor);
        debuger.assert(detail != null, $"请求的信息为空 难度{difficulty} 层数{floor}");
        return detail;
    }

    public FloorConfigInfo? getFloorConfig(uint difficulty, uint floor, int option)
    {
        if (findDetail(difficulty, floor) is { } detail && (uint)option < detail.configs.Count)
            return detail.configs[option];
        debuger.error("error get floor config dfficulty {0} floor {1} option {2}", difficulty, floor, option);
        return null;
    }

    public VInt getAtkStrengthByFloorInfo(uint floor, uint difficulty, int option) =>
        getFloorConfig(difficulty, floor, option)!.monsterAtkStrength * VInt.EN2;

    public VInt getDefStrengthByFloorInfo(uint floor, uint difficulty, int option) =>
        getFloorConfig(difficulty, floor, option)!.monsterDefStrength * VInt.EN2;

    public uint getScoreByFloorLevel(uint floor, uint difficulty, int option) =>
        getFloorConfig(difficulty, floor, option)!.score;

    public int getLastFloorConfigIndex(uint difficulty, uint floor)
    {
        if (findDetail(difficulty, floor) is { } detail)
            return detail.configs.Count - 1;
        var isValidating = BattleModule.getInstance().getBattle()?.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_VALIDATE;
        debuger.assert(isValidating, $"error no such floor difficulty {difficulty} floor {floor}");
        return -1;
    }

    public bool isNoneCondition(List<ConditionDetail> conditions) =>
        conditions.Count == 0 || conditions is [{ conditionType: (int)DRAWING_CONDITION_TYPE.DCT_NONE }];

    /// <summary>
    /// Returns the floor's variant for the signed-in character: the first whose conditions it meets, else one of those
    /// without conditions by their weights, else -1.
    /// </summary>
    public int getFstAvaliableFloorConfigIndex(uint difficulty, uint floor)
    {
        if (GameDataCenter.getInstance().currentCharacter is not { } character
            || findDetail(difficulty, floor) is not { configs: var configs })
            return -1;

        var total = 0;
        for (var i = 0; i < configs.Count; i++)
        {
            if (isNoneCondition(configs[i].conditions))
                total += configs[i].randomWeight;
            else if (character.conditionCheckControl.checkCondition(configs[i].conditions))
                return i;
        }

        var draw = g_floorInfoRandomGen.Next(total);
        for (var i = 0; i < configs.Count; i++)
        {
            if (!isNoneCondition(configs[i].conditions))
                continue;
            if (draw < configs[i].randomWeight)
                return i;
            draw -= configs[i].randomWeight;
        }
        return -1;
    }

    public bool isLobby(byte difficulty) => difficulty == (byte)DIFFICULTY_TYPE.DT_LOBBY;

    public bool isGuildBattle(byte difficulty) => difficulty == (byte)DIFFICULTY_TYPE.DT_GUILDBATTLE;

    public bool isTeamRoom(byte difficulty) => difficulty == (byte)DIFFICULTY_TYPE.DT_TEAMROOM;

    public bool isTeamRaid(byte difficulty) => difficulty == (byte)DIFFICULTY_TYPE.DT_TEAMRAID;

    public bool isHunting(byte difficulty) => difficulty == (byte)DIFFICULTY_TYPE.DT_HUNT;

    public bool isChallenge(byte difficulty) => difficulty == (byte)DIFFICULTY_TYPE.DT_CHALLENGE;

    public bool isActivity(byte difficulty) => difficulty == (byte)DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE;

    public bool isAdventure(byte difficulty) =>
        difficulty is < (byte)DIFFICULTY_TYPE.DT_HUNT or > (byte)DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE
        && !isGuildBattle(difficulty);

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
        {
            if (!m_difficultyMap.TryGetValue(row.id, out var floors))
                m_difficultyMap[row.id] = floors = [];
            foreach (var detail in row.details)
                debuger.assert(floors.TryAdd(detail.level, detail), $"difficulty {row.id} has floor {detail.level} twice");
        }
    }

    private FloorDetailInfo? findDetail(uint difficulty, uint floor) =>
        m_difficultyMap.GetValueOrDefault(difficulty)?.GetValueOrDefault(floor);
}
