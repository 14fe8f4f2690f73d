using System.Text;
using brav.conf;
using brav.vrk.account;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Stage;

namespace game;

/// <summary>Who is signed in, and what of the session lies outside the battle. It belongs to the main thread.</summary>
public sealed class GameDataCenter
{
    private const byte FIRST_DIFFICULTY = (byte)DIFFICULTY_TYPE.DT_LOBBY;

    private static GameDataCenter? m_instance;

    public Account? currentAccount;
    public Character? currentCharacter;

    /// <summary>The main camera's yaw from -180 to 180 degrees, which sticks are pushed against.</summary>
    public float cameraDegree;

    /// <summary>What the battle that is being entered is built from.</summary>
    public BattleBuildParam? battleBuildParam;

    /// <summary>Frames that came before the battle they belong to was there.</summary>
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

    /// <summary>The connection is closed on purpose, and nobody needs to know.</summary>
    public bool isDisconnectQuiet;

    /// <summary>The session is only connecting to measure how far away a server is.</summary>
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

    /// <summary>Forgets the last sign-in. What the next battle is made from stays until it's chosen anew.</summary>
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

    /// <summary>Takes over the yaw of the main camera.</summary>
    public void setCameraDegree()
    {
        if (Camera.Main is not { } camera)
            return;
        var yaw = Angles.FromRotation(camera.Node.WorldRotation).Y;
        cameraDegree = yaw <= 180 ? yaw : yaw - 360;
    }

    public int getNextLevel(int currentLevel) => currentLevel + 1;

    /// <summary>Who plays, where, and on which server, for crash reports.</summary>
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
