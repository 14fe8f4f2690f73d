/*
 * Draws the scene's panel and turns its input into actions. On a draw, drawPanel picks one of
 * three views: the validator's progress while the validator runs, the replay controls while there
 * is a current battle, and otherwise the two forms for choosing a battle. Edited values go
 * straight back into the scene's fields, from which the folder, script and server methods get
 * their input once a button reports a click. The replay view works on the battle's FrameSynchr
 * directly to set speed, pause and step.
 */
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.validate;
using Engine;
using Engine.Widgets;

namespace game.scenes;

public sealed partial class BattleLogDebugScene
{
    private const float FONT_SIZE = 40;
    private const float NICKNAME_FONT_SIZE = 28;
    private const float ROW_HEIGHT = 60;
    /// <summary>
    /// A caption takes the default row from 20 to 320, so a field that starts at 330 leaves a gap
    /// of 10.
    /// </summary>
    private const float FIELD_LEFT = 330;

    private uint m_playSpeed = 1;
    /// <summary>
    /// Outlives the battle it describes, so the label keeps the last id and frame while the
    /// validator has no current battle.
    /// </summary>
    private string m_valiteBattleInfo = "";

    private static ToolPlace row(float top, float width = 300, float left = 20) => new(left, top, width, ROW_HEIGHT);

    private static bool bigButton(ToolPanel tools, string text, float left, float top) => tools.Button(text, new(left, top, 460, 180));

    /// <summary>
    /// With a width of 112, the buttons at 840, 960 and 1080 stand 8 apart: the first ends at 952.
    /// </summary>
    private static bool playButton(ToolPanel tools, string text, float left) => tools.Button(text, new(left, 10, 112, ROW_HEIGHT));

    /// <summary>Draws a caption and returns the place of its field.</summary>
    private static ToolPlace caption(ToolPanel tools, string text, float top, float fieldWidth)
    {
        tools.Label(text, row(top));
        return row(top, fieldWidth, FIELD_LEFT);
    }

    private void drawPanel(ToolPanel tools)
    {
        tools.FontSize = FONT_SIZE;
        // Asked before the battle, because a running validator can have a current battle too,
        // which would otherwise bring up the replay controls.
        if (ValidateModule.getInstance().isRunning())
        {
            drawValidator(tools);
        }
        else if (battle is { } replay)
        {
            drawReplay(tools, replay);
        }
        else
        {
            drawFolderChoice(tools);
            drawServerChoice(tools);
        }
    }

    private void drawValidator(ToolPanel tools)
    {
        var validator = ValidateModule.getInstance();
        if (battle is { } current)
            m_valiteBattleInfo = $"{current.id}:{current.frame}";
        tools.Label($"验证模式     {time.nowString()}", row(20, 1800));
        tools.Label($"未验证:{validator.waitCount}    已验证:{validator.validatedCount}", row(90, 1800));
        tools.Label(m_valiteBattleInfo, row(160, 1800));
    }

    private void drawFolderChoice(ToolPanel tools)
    {
        m_battleFolder = tools.Field(m_battleFolder, caption(tools, "战场文件夹", 60, 1500));
        m_frame = tools.Field(m_frame, caption(tools, "起始帧数", 140, 500));
        checkEachFrame = tools.Toggle("逐帧检查", checkEachFrame, row(140, left: 860));
        m_writeLog = tools.Toggle(" 生成日志", m_writeLog, row(140, left: 1180));
        // If no battle is found, the result is an empty string, which replaces the typed folder.
        if (bigButton(tools, "最新战斗", 200, 280))
            m_battleFolder = findLatestBattle();
        // The click is tested first, so loading starts on a click alone, and a folder is
        // remembered only after it has given a battle.
        if (bigButton(tools, "回放战场(client)", 700, 280) && loadReplay(m_battleFolder, m_frame, m_writeLog) != null)
            Preferences.Set(FOLDER_KEY, m_battleFolder);
        if (bigButton(tools, "执行指令", 1200, 280))
            runTypedScript();
    }

    private void drawServerChoice(ToolPanel tools)
    {
        m_netlogPath = tools.Field(m_netlogPath, caption(tools, "netlog path", 480, 1000));
        m_battleID = tools.Field(m_battleID, caption(tools, "战场ID", 550, 1000));
        m_analyzeCount = tools.Field(m_analyzeCount, caption(tools, "每帧分析次数", 620, 100));
        if (bigButton(tools, "回放战场(netlog)", 200, 700))
            replayFromServer();
        if (bigButton(tools, "回放战场(server,加密)", 700, 700))
        {
            // Queues the same commands as the netlog button, but then switches the screens to
            // replay mode at once instead of waiting for the event of the loaded battle.
            replayFromServer();
            startReplayUI();
        }
        if (bigButton(tools, "验证战场(server)", 1200, 700))
            validateOnServer();
    }

    private void drawReplay(ToolPanel tools, Battle replay)
    {
        var frames = replay.frame;
        tools.Label(frames.ToString(), row(200, 500));
        m_playSpeed = tools.Field(m_playSpeed, caption(tools, "播放速率", 270, 100));
        if (replay.log.firstMismatch is { } mismatch)
            tools.Label($"第{mismatch}帧数据不匹配", row(340, 600));
        // Speed and the choice of a player apply to replays alone; the buttons below work in other
        // frame modes as well.
        if (frames.getFrameMode() == FrameSynchr.FRAME_MODE.FM_REPLAY)
        {
            // Runs on each draw, so a typed speed takes effect without a button. A speed of 0
            // counts as 1.
            setSpeed(frames, Math.Max(m_playSpeed, 1));
            drawPlayers(tools, replay);
        }

        if (playButton(tools, "▶I", 840))
            stepOnce(frames);
        if (playButton(tools, frames.isRunning() ? "II" : "▶", 960))
        {
            // The start time is set from the current frame before the running state flips, on
            // pausing as well as on resuming.
            frames.resetStartTime(frames.currentFrame);
            frames.setSynchrRunning(!frames.isRunning());
        }
        if (playButton(tools, "□", 1080))
        {
            stopReplayUI();
            BattleModule.getInstance().closeBattle();
            g_datas.Clear();
        }
    }

    private static void setSpeed(FrameSynchr frames, uint speed)
    {
        // drawReplay calls this on each draw; without the early return the start time would be
        // reset each time, not just when the speed changes.
        if (frames.frameSpeed == speed)
            return;
        frames.frameSpeed = speed;
        frames.resetStartTime(frames.currentFrame);
    }

    /// <summary>Past the end of the record the battle goes on without actions.</summary>
    private static void stepOnce(FrameSynchr frames)
    {
        var next = frames.currentFrame + 1;
        // With the current and the server's frame both at 100, next is 101 and an empty frame 101
        // is added. If the server's frame is already 500, the recorded one is used.
        if (frames.getServerFrame() < next)
            frames.setServerFrame(next, count: 0, FrameSyncData.PUSH_TYPE.PT_TCP);
        // Running is switched on just for this one frame. A step taken during play therefore
        // leaves the replay paused.
        frames.setSynchrRunning(true);
        frames.runUpTo(next);
        frames.setSynchrRunning(false);
    }

    /// <summary>Lets the developer choose whom the camera and the screens follow; at first that is the first player.</summary>
    private static void drawPlayers(ToolPanel tools, Battle replay)
    {
        var (players, place) = (replay.playerControl, row(120, left: 1600));
        tools.FontSize = NICKNAME_FONT_SIZE;
        foreach (var player in players.playerList)
        {
            // Until a player's hero has arrived, the handle can belong to any unit.
            if (replay.unitPool.findActiveUnit(player.handle) is not { } hero || !hero.isHero())
                continue;
            var isLocal = player.characterId == players.localCharacterId;
            // A toggle that differs from isLocal has been clicked. While localCharacterId is 0
            // nobody is followed yet, so the first player whose hero is found is taken without a
            // click.
            if (tools.Toggle(hero.asHero().charDetailData.nickname, isLocal, place) != isLocal || players.localCharacterId == 0)
                follow(replay, (int)player.characterId);
            // Reached just for players who were drawn, so a skipped one leaves no gap in the
            // column.
            place = place.Below();
        }
        tools.FontSize = FONT_SIZE;
    }

    private static void follow(Battle replay, int playerID)
    {
        // The local unit is reset before the ids change. The control and the battle hold the id
        // separately, and both must name the same player.
        replay.playerControl.resetLocalUnit();
        replay.playerControl.localCharacterId = replay.localPlayerID = playerID;
        UIModule.getInstance().closeAll();
        UIModule.getInstance().setUIReady(isFirst: false);
    }
}
