using brav.vrk.battle.logic.net;

namespace brav.vrk.battle.logic.core;

public sealed partial class BattleModule
{
    private string m_lastLoadingBattle = "";
    private string m_lastLoadingAdress = "";
    private byte m_lastLoadingBattleType;
    private int m_world;
    private long m_reportDamageMinValue;

    /// <summary>The friend whose battle the player follows next; 0 for none.</summary>
    public ulong g_nextFriendID;

    /// <summary>Hit points to carry into the next floor.</summary>
    public readonly List<UnitHpInfo> g_hpInfo = [];

    /// <summary>The party to carry into the next floor.</summary>
    public readonly List<int> g_teamInfo = [];

    // What a new battle's switches are set to, and where those of the last one are kept:
    public bool defaultLogFlag;
    public bool defaultRecordFlag;
    public bool defaultStatisticsFlag;

    /// <summary>Why the player is brought home, if there is something to say.</summary>
    public string goHomeReason { get; set; } = "";

    public Battle? getBattle() => m_battle;

    public Battle? getLoadingBattle() => m_loadingBattle;

    public Battle createLoadingBattle(string battleID)
    {
        m_loadingBattle = new Battle(battleID);
        if (GameDataCenter.getInstance().currentAccount is { } account)
            m_loadingBattle.localPlayerID = account.userID;
        return m_loadingBattle;
    }

    /// <summary>Takes a battle that was read from a save.</summary>
    public Battle setLoadingBattle(Battle battle)
    {
        var center = GameDataCenter.getInstance();
        center.currentFloorLevel = battle.floor.currentFloor;
        center.currentDifficulty = battle.floor.difficulty;
        center.raidID = (uint)battle.floor.raidID;
        battle.writeLogFlag = defaultLogFlag;
        battle.recordFlag = defaultRecordFlag;
        battle.showStatistices = defaultStatisticsFlag;
        battle.frame.setReadyFrame(battle.frame.currentFrame);
        return m_loadingBattle = battle;
    }

    /// <summary>Takes a battle that goes on as it is.</summary>
    public void forceResetLoadingBattle(Battle battle) => m_loadingBattle = battle;

    /// <summary>The loading battle has its scene: it becomes the current one.</summary>
    public void switchBattle()
    {
        debuger.assert(m_loadingBattle != null);
        if (m_loadingBattle != m_battle)
        {
            closeBattle();
            m_battle = m_loadingBattle;
            debuger.assert(m_state is STATE.NONE or STATE.WAIT_BATTLE);
        }
        m_loadingBattle = null;
        m_state = STATE.BATTLE;
    }

    /// <summary>Ends the current battle. Whatever goes wrong, it is gone afterwards.</summary>
    public void closeBattle()
    {
        if (m_battle is not { } battle)
            return;

        defaultLogFlag = battle.writeLogFlag;
        defaultRecordFlag = battle.recordFlag;
        defaultStatisticsFlag = battle.showStatistices;
        try
        {
            battle.close();
            battle.stop();
        }
        catch (Exception failure)
        {
            debuger.error(failure.ToString());
        }
        finally
        {
            battle.afterClose();
        }
        m_battle = null;
        m_state = STATE.NONE;
    }

    /// <summary>Closes the battle and forgets the way to the next one.</summary>
    public void reset()
    {
        closeBattle();
        BattleSessionModule.getInstance().getSession().setBattle(null);
        m_state = STATE.NONE;
        m_loadingBattle = null;
        m_data = new Data();
    }

    /// <summary>Takes a battle to look at.</summary>
    public void debugSetBattle(Battle battle) => m_battle = battle;

    // The battle that the server said last the player is on his way to:
    public string getlastLoadingBattleID() => m_lastLoadingBattle;

    public string getlastLoadingAddress() => m_lastLoadingAdress;

    public byte getlastLoadingBattleType() => m_lastLoadingBattleType;

    public void setlastLoadingBattle(string battleID, string address, byte type)
    {
        m_lastLoadingBattle = battleID;
        m_lastLoadingAdress = address;
        m_lastLoadingBattleType = type;
    }

    public int getWorld() => m_world;

    public void setWorld(int world) => m_world = world;

    /// <summary>The smallest damage that the statistics panel shows.</summary>
    public long getReportDamageMinValue() => m_reportDamageMinValue;

    public void setReportDamageMinValue(long value) => m_reportDamageMinValue = value;
}
