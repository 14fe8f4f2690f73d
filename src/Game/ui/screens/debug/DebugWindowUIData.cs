/*
 * Shows recent log lines over the battle and sends typed commands to it. While the screen is
 * shown, debuger passes messages to logMessage, which only queues them; OnFrame then moves one per
 * frame into the labels. The window steps through Hidden, Compact and Full, driven by the entry
 * button, a key button, or three quick taps that the showDebugWindow coroutine counts. A submitted
 * command is echoed to the log, sent to the current battle and remembered for recall with the Up
 * key.
 */
using System.Numerics;
using brav.debug;
using brav.debug.profile;
using Engine;
using Engine.Graphics;
using Engine.Input;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>The developers' console over the battle: the last lines of the log, and a field for debug commands.</summary>
public sealed partial class DebugWindowUIData : UIBaseData, IFrameStep
{
    /// <summary>
    /// The grid must have labels named 0 to 19 to match this, because Initialize looks each one up
    /// by its number.
    /// </summary>
    private const int MAX_LOG_NUM = 20;
    private const int MAX_HISTORY = 5;
    private const int TAPS_TO_SWITCH = 3;
    private const float WATCH_INTERVAL = 0.05f;
    private const float STRIP_HEIGHT = 80;

    private static readonly Vector3 s_linesAtBottom = new(-930, -504, 0);
    private static readonly Vector3 s_linesAboveInput = new(-930, -440, 0);
    /// <summary>
    /// Indexed by the LOG_TYPE value, so the order here has to follow that enum.
    /// </summary>
    private static readonly Color[] s_logColors = [new(0, 1, 1), new(1, 0.92f, 0.016f), new(1, 0, 0)];

    /// <summary>
    /// Separates logging from drawing: a burst of 10 messages takes 10 frames to appear, in the
    /// order of arrival.
    /// </summary>
    private readonly Queue<(LOG_TYPE type, string message)> m_engineLogs = [];
    private readonly List<string> m_inputList = [];

    private TextInput m_input;
    private Label m_inputLabel;
    private Sprite m_bg;
    private Panel m_logPanel;
    private Node m_lines;
    private Label[] m_logs;
    private Node m_entryButton;
    private WindowState mWindowState;
    private int m_touchCount;
    /// <summary>
    /// The entry of m_inputList that the next press of Up will show.
    /// </summary>
    private int m_selectInputIndex;

    /// <summary>
    /// The order matters, because changeState moves on by adding 1.
    /// </summary>
    private enum WindowState
    {
        Hidden,
        Compact,
        Full,
    }

    /// <summary>
    /// False while there is no account or user data, as well as for a mask of 0.
    /// </summary>
    public static bool isDeveloper => LocalPlayer.account?.userData is { mask: not 0 };

    private static Battle? battle => LocalPlayer.battle;

    public bool isWindowOpen() => m_input.Node.ActiveInTree && m_input.Enabled;

    public void logMessage(string message, LOG_TYPE type) => m_engineLogs.Enqueue((type, message));

    /// <summary>Shows the whole window with the caret in its field.</summary>
    public void openInput()
    {
        // Lifts the lines by 64 units, from -504 to -440, to make room for the input field.
        m_lines.LocalPosition = s_linesAboveInput;
        m_inputLabel.Alpha = 1;
        // Has to come before the field is selected, because the field sits on the background's
        // node, which is inactive while the window is hidden.
        setState(WindowState.Full);
        m_input.IsSelected = true;
        m_input.Value = "";
    }

    void IFrameStep.OnFrame()
    {
        if (m_engineLogs.TryDequeue(out var entry))
            addLine(entry.type, entry.message);
        // Leaves the input field but not the window: the state stays as it is and the lines drop
        // back to the bottom.
        if (Platform.Input.WasReleased(Key.Escape))
        {
            m_input.IsSelected = false;
            m_inputLabel.Alpha = 0;
            m_lines.LocalPosition = s_linesAtBottom;
        }
        // Walks from the newest command to the oldest and then starts over: with three entries the
        // index goes 2, 1, 0, 2. The check on Count also keeps the modulo from dividing by zero.
        if (Platform.Input.WasReleased(Key.Up) && m_input.IsSelected && m_inputList.Count > 0)
        {
            m_input.Value = m_inputList[m_selectInputIndex];
            m_selectInputIndex = (m_selectInputIndex + m_inputList.Count - 1) % m_inputList.Count;
        }
    }

    protected override void Initialize()
    {
        m_input = Node.Need<TextInput>("window/spr_window");
        m_inputLabel = Node.Need<Label>("window/spr_window/inputLabel");
        m_bg = Node.Need<Sprite>("window/spr_window");
        m_logPanel = Node.Need<Panel>("window/ScrollGrid");
        m_lines = Node.Need("window/ScrollGrid/Grid");
        m_logs = [.. Enumerable.Range(0, MAX_LOG_NUM).Select(index => m_lines.Need<Label>($"{index}"))];
        m_entryButton = Node.Need("Debugwindow");
        m_input.Submitted += _ => inputCommand();
        // This button isn't wrapped in forDevelopers; showDebugWindow makes it active for
        // developers only.
        Node.OnClick("Debugwindow", changeState);
        Node.OnClick("Key", forDevelopers(changeState));
        Node.OnClick("touchArea", forDevelopers(() => m_touchCount++));
        Node.OnClick("enterKey", forDevelopers(onEnterKey));
        setState(WindowState.Hidden);
    }

    protected override void ShowImp()
    {
        debuger.addListener(logMessage);
        m_tools = ToolPanel.Open(drawTools);
        m_tools.Node.Persistent = true; // The window stays open from one floor to the next.
        Run(showDebugWindow());
    }

    protected override void HideImp()
    {
        debuger.removeListener(logMessage);
        m_tools.Node.Destroy();
    }

    /// <summary>The window may be destroyed while it is shown.</summary>
    protected override void OnDestroyed() => debuger.removeListener(logMessage);

    /// <summary>
    /// The check runs at each click and not when the handler is wired, so a change of account takes
    /// effect without another Initialize.
    /// </summary>
    private static Action forDevelopers(Action action) => () =>
    {
        if (isDeveloper)
            action();
    };

    private void onEnterKey()
    {
        // Does nothing while any text field has the focus, so that opening the window doesn't
        // clear a command being typed.
        if (TextInput.Focused == null)
            openInput();
    }

    /// <summary>
    /// Goes Hidden, Compact, Full and back to Hidden.
    /// </summary>
    private void changeState() => setState(mWindowState == WindowState.Full ? WindowState.Hidden : mWindowState + 1);

    private void setState(WindowState state)
    {
        mWindowState = state;
        m_logPanel.Node.Active = m_bg.Node.Active = state != WindowState.Hidden;
        var height = state == WindowState.Compact ? STRIP_HEIGHT : Screen.Height;
        m_bg.Size = new Vector2(Screen.Width, height);
        // Moves the clip area along with the background: in Compact on a height of 1080 the offset
        // is 80 - 1080 = -1000, and at full height it is 0.
        m_logPanel.ClipOffset = new Vector2(0, height - Screen.Height);
    }

    /// <summary>Shows the entry button while a battle is profiled, and turns three quick taps into a change of state.</summary>
    private IEnumerator<Wait> showDebugWindow()
    {
        // Time grows by 0.05 per pass only while taps are waiting, so it measures from about the
        // first tap and returns to 0 when none are left.
        for (var touchTime = 0f; ; touchTime = m_touchCount > 0 ? touchTime + WATCH_INTERVAL : 0)
        {
            // The two states form a single pattern, so the developer and profile conditions apply
            // to both of them.
            m_entryButton.Active = isDeveloper && ProfileModule.getInstance().profileFlag
                && BattleModule.getInstance().getState() is BattleModule.STATE.WAIT_BATTLE or BattleModule.STATE.BATTLE;
            if (m_touchCount >= TAPS_TO_SWITCH)
                changeState();
            // Taps are forgotten after they have switched the state, or after about a second, so
            // that slow single taps never add up to three.
            if (m_touchCount >= TAPS_TO_SWITCH || touchTime >= 1)
                m_touchCount = 0;
            yield return Wait.Seconds(WATCH_INTERVAL);
        }
    }

    private void addLine(LOG_TYPE type, string message)
    {
        // Moves each text and colour up by one label, which drops the oldest line at index 0 and
        // frees the last label for the new one. Going upwards matters, since each label must be
        // read before it is overwritten.
        for (var i = 0; i < m_logs.Length - 1; i++)
        {
            m_logs[i].Text = m_logs[i + 1].Text;
            m_logs[i].Color = m_logs[i + 1].Color;
        }
        m_logs[^1].Text = $"{time.nowString()} {message}";
        // A type from LT_COUNT upwards has no colour in the table, so the line keeps the colour of
        // the one before it.
        if (type < LOG_TYPE.LT_COUNT)
            m_logs[^1].Color = s_logColors[(int)type];
    }

    private void inputCommand()
    {
        // Null and empty input are ignored, so they reach neither the log nor the history.
        if (m_input.Value is not { Length: > 0 } command)
            return;
        logMessage(command, LOG_TYPE.LT_LOG);
        // Without a battle the command is not sent, but it still appears in the log and can be
        // recalled later.
        battle?.sendDebugCommand(command);
        m_inputList.Add(command);
        if (m_inputList.Count > MAX_HISTORY)
            m_inputList.RemoveAt(0);
        // Set after the trim: with a sixth command the list is cut back to five, and the newest
        // one is at index 4.
        m_selectInputIndex = m_inputList.Count - 1;
        m_input.Value = "";
    }
}
