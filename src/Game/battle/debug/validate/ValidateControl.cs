using brav.debug;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.team;
using brav.vrk.battle.logic.validate;

namespace brav.vrk.battle.logic;

/// <summary>The messages that report one hero's gains from a battle.</summary>
public sealed class ValidateInfo
{
    public readonly List<Message> passMessages = [];
    public readonly List<Message> gains = [];
    public int playerID;
    public string nickname = "";
    public int worldId;
    public uint frame;
    public string useDebugCommand = "";
    public string leaveReason = "";

    /// <summary>Empty unless the hero really died.</summary>
    public string corpse = "";

    /// <summary>What the hero had in its main hand, before the gains took its equipment.</summary>
    public ItemInfo? mainWeapon;
}

/// <summary>Collects the gains of the heroes that leave, and tracks which players the server has unlocked.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public partial class ValidateControl : BattleControlBase, ISaveTail
{
    private const int UNLOCK_REFRESH_SECONDS = 10;

    private readonly List<ValidateInfo> m_gains = [];
    private readonly List<int> bossDrops = [];
    private List<uint> m_unlockPlayers = [];
    private int m_nextRefreshUnlockTime;
    private string? m_dir;

    public bool isKilledBoss;

    /// <summary>A treasure map was used while teammates were still in the battle.</summary>
    public bool goldCheat;

    /// <summary>Keeps asking the server to release a local player who is locked.</summary>
    public override void routine(int deltaTime)
    {
        if (!getOwner().frame.isLive() || GameDataCenter.getInstance().currentAccount is not { } account
            || !isLocked((uint)account.userID) || time.now() < m_nextRefreshUnlockTime)
            return;
        m_nextRefreshUnlockTime = time.now() + UNLOCK_REFRESH_SECONDS;
        BattleSessionModule.getInstance().getSession().sendRefreshUnlock();
    }

    public override void close()
    {
        foreach (var message in m_gains.SelectMany(static info => info.gains.Concat(info.passMessages)))
            ClassObjectPool<Message>.getInstance().release(message);
        m_gains.Clear();
        m_unlockPlayers.Clear();
    }

    /// <summary>Whether the server is still validating the player's last battle.</summary>
    public bool isLocked(uint playerID) => !m_unlockPlayers.Contains(playerID);

    public void unlockPlayer(uint playerID)
    {
        if (isLocked(playerID))
            m_unlockPlayers.Add(playerID);
    }

    /// <summary>Collects the gains of a leaving hero, and locks its player again.</summary>
    public void saveGains(BattleUnit unit, uint frame)
    {
        var (hero, playerID) = (unit.asHero(), unit.getPlayerID());
        m_unlockPlayers.Remove((uint)playerID);
        debuger.assert(!m_gains.Exists(earlier => earlier.playerID == playerID && earlier.frame == frame));

        var info = new ValidateInfo
        {
            playerID = playerID,
            nickname = hero.charDetailData.nickname,
            worldId = hero.charDetailData.worldID,
            frame = frame,
            useDebugCommand = hero.useDebugCommand,
            leaveReason = hero.leaveReason,
            mainWeapon = unit.equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)?.getInfo(),
        };
        hero.passControl.store(unit, info.passMessages);
        unit.storeBattleGain(info.gains);
        unit.uploaidngGain(info.passMessages);
        if (unit.isRealDead())
            info.corpse = CorpseControl.heroToCorpse(unit);
        m_gains.Add(info);

        var isReplayed = getOwner().frame.getFrameMode() is FrameSynchr.FRAME_MODE.FM_REPLAY or FrameSynchr.FRAME_MODE.FM_VALIDATE;
        if (getOwner().writeLogFlag && isReplayed)
            saveCheckFile(info.gains, frame, playerID);
    }

    public string getValidateDir() => m_dir ??= $"{getOwner().log.getDir()}/validate";

    public void setValidateDir(string dir) => m_dir = dir;

    public void saveCheckFile(List<Message> gains, uint frame, int playerID)
    {
        try
        {
            Directory.CreateDirectory(getValidateDir());
            File.WriteAllBytes($"{getValidateDir()}/check-gains-{playerID}-{frame}.bytes", GainFile.toRecords(gains));
        }
        catch (Exception failure) when (LogFiles.isFileError(failure))
        {
            debuger.error(failure.ToString());
        }
    }

    /// <summary>The newest gains of a player, who must have left.</summary>
    public ValidateInfo getGainInfo(int playerID)
    {
        var info = m_gains.FindLast(gains => gains.playerID == playerID);
        debuger.assert(info != null, $"can't find player:{playerID} gains");
        return info;
    }

    /// <summary>In the order in which the heroes left.</summary>
    public List<ValidateInfo> getAllGainInfo() => m_gains;

    /// <summary>Notes a boss's drop if it is of high quality.</summary>
    public void addBossDrop(Item item)
    {
        const int HIGHEST_IGNORED_QUALITY = 2;
        if (item.getInfo().quality > HIGHEST_IGNORED_QUALITY)
            bossDrops.Add((int)item.id);
    }

    public List<int> getBossDrop() => bossDrops;

    /// <summary>A locked player can't throw items away, so the locks are part of the battle's state.</summary>
    public void dumpTail(Message message) => message.pack(m_unlockPlayers);

    public void loadTail(Message message) => message.unpack(ref m_unlockPlayers!);
}
