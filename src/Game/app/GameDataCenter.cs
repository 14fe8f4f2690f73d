using System.Text;
using brav.conf;
using brav.vrk.account;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Stage;

namespace game;

/// <summary>The signed-in account and the session's state outside the battle. Main thread only.</summary>
public sealed class GameDataCenter
{
    private const byte FIRST_DIFFICULTY = (byte)DIFFICULTY_TYPE.DT_LOBBY;

    private static GameDataCenter? m_instance;

    /// <summary>A replaced account stops counting, as a replaced character does.</summary>
    public Account? currentAccount
    {
        get;
        set
        {
            if (field != value)
                field?.growth.deinitGrowth();
            field = value;
        }
    }

    /// <summary>
    /// A replaced character stops counting quests and achievements. Otherwise it would go on and report its own progress over
    /// that of the next one.
    /// </summary>
    public Character? currentCharacter
    {
        get;
        set
        {
            if (field != value)
                field?.stopCounting();
            field = value;
        }
    }

    /// <summary>The main camera's yaw in [-180, 180] degrees, to which stick directions are relative.</summary>
    public float cameraDegree;

    /// <summary>The parameters of the battle that is being entered.</summary>
    public BattleBuildParam? battleBuildParam;

    /// <summary>Frames that arrived before their battle existed.</summary>
    public readonly Queue<FrameSyncData> frameSyncDataQueue = new();

    // The battle to create or enter:
    public int currentFloorLevel;
    public byte currentDifficulty = FIRST_DIFFICULTY;
    public uint raidID;
    public int raidLevel;
    public PlayMode mode;
    public int startFloor;

    public string? currentNickName;

    /// <summary>The users of the challenge room whose battle has started.</summary>
    public readonly List<int> g_roomChars = [];

    /// <summary>The worlds of the server that the player signs in to.</summary>
    public readonly List<WorldData> worldList = [];

    /// <summary>The connection is being closed on purpose, so no message is shown.</summary>
    public bool isDisconnectQuiet;

    /// <summary>The session is only connecting to measure a server's latency.</summary>
    public bool isPingconnect;

    public readonly ReqPingControl reqPingControl = new();

    public static GameDataCenter getInstance()
    {
        if (m_instance == null)
        {
            m_instance = new GameDataCenter();
            ModuleInstances.onCreated(static () => m_instance = null);
        }
        return m_instance;
    }

    /// <summary>Clears the last sign-in. The next battle's parameters stay until they are chosen again.</summary>
    public void clear()
    {
        cameraDegree = 0;
        currentAccount = null;
        currentCharacter = null;
        battleBuildParam = null;
        frameSyncDataQueue.Clear();
        currentDifficulty = FIRST_DIFFICULTY;
        currentFloorLevel = 0;
        currentNickName = "";
    }

    /// <summary>Stores the main camera's yaw.</summary>
    public void setCameraDegree()
    {
        if (Camera.Main is not { } camera)
            return;
        var yaw = Angles.FromRotation(camera.Node.WorldRotation).Y;
        cameraDegree = yaw <= 180 ? yaw : yaw - 360;
    }

    public int getNextLevel(int currentLevel) => currentLevel + 1;

    /// <summary>Describes the character, its location and its server, for crash reports.</summary>
    public string getCharInfo()
    {
        if (currentCharacter?.charData is not { } character)
            return "character info missing";
        var info = new StringBuilder($"Character ID {character.characterID}, NickName {character.nickname}\n");
        if (BattleModule.getInstance().getBattle() is { } battle)
            info.Append($"{battle.id} {battle.frame.currentFrame} \n");
        return info.Append($"remote addr {Config.SELECTED_SERVER_IP}:{Config.SELECTED_SERVER_PORT}").ToString();
    }
}
