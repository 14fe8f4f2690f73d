namespace brav.vrk.battle.logic.randomEvent;

/// <summary>Turns the marked places of a floor's stages into chests, altars, merchants, the entrance and the exit.</summary>
[RegisterControl(typeof(Battle))]
public sealed partial class RandomEventControl : BattleControlBase, ISaveTail
{
    /// <summary>The stages so far, for the message about a floor without an entrance.</summary>
    private readonly List<string> m_mapTileList = [];

    private readonly List<RandomEventSpawnInfo> m_entranceInfos = [];
    private readonly List<RandomEventSpawnInfo> m_exits = [];

    /// <summary>The chosen events, in spawn order.</summary>
    private readonly List<RandomEventSpawnInfo> m_eventSpawnInfos = [];

    private readonly List<RandomEventSpawnInfo> m_randomResult = [];
    private readonly HashSet<uint> m_spawnedMerchantSet = [];
    private readonly HashSet<uint> m_spawnedTreasureSet = [];
    private readonly List<VInt3> m_entranceInfoPosList = [];
    private RandomEventWeightChangeControl? m_weightControl;

    /// <summary>How the player's progress shifts the weights.</summary>
    public RandomEventWeightChangeControl weightControl =>
        m_weightControl ??= new RandomEventWeightChangeControl(getOwner().battleBuildParam);

    /// <summary>Finds a group's entry for a unit.</summary>
    public static RandomEventGroupItem? getRandomEventFromID(ushort eventGrpID, uint unitID) =>
        RandomEventGroupReader.getInstance().getItem(eventGrpID)?.eventList.findFirst(unitID, static (item, unitID) => item.eventID == unitID);

    /// <param name="rotateOffset">In quarter turns.</param>
    public static VInt3 getDirection(int rotateOffset) => rotateOffset switch
    {
        0 => VInt3.forward,
        1 => VInt3.right,
        2 => -VInt3.forward,
        3 => -VInt3.right,
        _ => VInt3.zero,
    };

    public override int stop()
    {
        m_mapTileList.Clear();
        m_randomSet.Clear();
        m_entranceInfos.Clear();
        m_exits.Clear();
        m_eventSpawnInfos.Clear();
        m_randomResult.Clear();
        m_spawnedMerchantSet.Clear();
        m_spawnedTreasureSet.Clear();
        m_entranceInfoPosList.Clear();
        return base.stop();
    }

    public override void close() => m_weightControl = null;

    /// <summary>The weight steps reached while building the floor go into the creator's gains, and a load doesn't rebuild them.</summary>
    public void dumpTail(Message message)
    {
        message.pack(weightControl.newbieWeightChangeIndex);
        message.pack(weightControl.openingWeightChangeIndex);
        message.pack(weightControl.globalWeightChangeIndex);
    }

    public void loadTail(Message message)
    {
        weightControl.newbieWeightChangeIndex = message.takePrimitive<uint>();
        weightControl.openingWeightChangeIndex = message.takePrimitive<uint>();
        weightControl.globalWeightChangeIndex = message.takePrimitive<uint>();
    }
}
