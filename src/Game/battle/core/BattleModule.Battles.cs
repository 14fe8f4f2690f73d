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

    // The switches of the last battle, which the next one starts with:
    public bool defaultLogFlag;
    public bool defaultRecordFlag;
    public bool defaultStatisticsFlag;

    /// <summary>The message to show when the player is sent home, if any.</summary>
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

    /// <summary>Sets a battle that was read from a save as the one being loaded.</summary>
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

    /// <summary>Sets a running battle as the one being loaded.</summary>
    public void forceResetLoadingBattle(Battle battle) => m_loadingBattle = battle;

    /// <summary>Makes the loading battle the current one, once its scene is there.</summary>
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

    /// <summary>Closes the current battle. It is gone afterwards even if closing throws.</summary>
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

    /// <summary>Closes the battle and cancels the pending requests.</summary>
    public void reset()
    {
        closeBattle();
        BattleSessionModule.getInstance().getSession().setBattle(null);
        m_state = STATE.NONE;
        m_loadingBattle = null;
        m_data = new Data();
    }

    /// <summary>Sets the current battle directly, for debug scenes and tests.</summary>
    public void debugSetBattle(Battle battle) => m_battle = battle;

    // The destination battle that the server announced last:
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
