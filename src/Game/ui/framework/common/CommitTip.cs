using game.ui.uidata.battle;

namespace game.ui.common;

/// <summary>
/// Asks the player to confirm something, one question at a time. A question that comes up while another is open is the
/// next one; invitations to a team wait for the battle screen.
/// </summary>
public static class CommitTip
{
    private const int NO_ROOM = -1;

    private static readonly List<CommitRequest> g_commitRequests = []; // the next one first
    private static CommitRequest? m_currentNode;

    /// <summary>Shows a price or a text, as the kind says. The callback gets the answer; Esc is a no.</summary>
    public static void show(CommitUIData.CommitType type, string? warning, int cost, Action<bool>? resultHandle) =>
        add(type, warning, cost, resultHandle);

    /// <summary>The same, with the tutorial pointing at Yes.</summary>
    public static void showForceYes(CommitUIData.CommitType type, string? warning, int cost, Action<bool>? resultHandle) =>
        add(type, warning, cost, resultHandle, forceYes: true);

    public static void warning(string? text, Action<bool>? resultHandle) =>
        show(CommitUIData.CommitType.WARNING, text, 0, resultHandle);

    /// <summary>For a question whose no does something too: Esc closes it without an answer.</summary>
    /// <param name="onClosed">Called instead of the answer's callback, for a question that needs an answer.</param>
    public static void choose(string? question, Action<bool> onAnswered, Action? onClosed = null) =>
        add(CommitUIData.CommitType.WARNING, question, 0, onAnswered, onClosed: onClosed ?? (static () => { }));

    /// <summary>
    /// Asks whether to join a player who can only be in one place: a newer invitation takes over the question that is still open.
    /// </summary>
    /// <returns>False if that player or that room has a question already.</returns>
    public static bool invite(string inviter, string question, Action<bool> onAnswered, int roomID = NO_ROOM)
    {
        if (g_commitRequests.Find(request => request.inviter == inviter) is { } open)
        {
            (open.warning, open.resultHandle, open.roomID) = (question, onAnswered, roomID);
            if (open == m_currentNode)
                display(open);
            return false;
        }
        if (roomID != NO_ROOM && g_commitRequests.Exists(request => request.roomID == roomID))
            return false;
        add(CommitUIData.CommitType.TEAM, question, 0, onAnswered, inviter: inviter, roomID: roomID);
        return true;
    }

    /// <summary>Asks a question, and does nothing on a no.</summary>
    public static void confirm(string? question, Action onYes) => warning(question, ifYes(onYes));

    /// <summary>The same, but no key is a yes. For a question that a key has brought up and that gives something away.</summary>
    public static void confirmByTouch(string? question, Action onYes) =>
        add(CommitUIData.CommitType.WARNING, question, 0, ifYes(onYes), needsTouch: true);

    /// <summary>Asks whether to pay a price in the currency that the type names, and does nothing on a no.</summary>
    public static void confirmPrice(CommitUIData.CommitType type, int price, Action onYes) => show(type, "", price, ifYes(onYes));

    /// <summary>Returns a callback for the answer that ignores a no.</summary>
    public static Action<bool> ifYes(Action onYes) => isYes =>
    {
        if (isYes)
            onYes();
    };

    /// <summary>Drops the open question without an answer and asks the next one.</summary>
    public static void pop()
    {
        if (m_currentNode != null)
        {
            g_commitRequests.Remove(m_currentNode);
            release(m_currentNode);
            m_currentNode = null;
        }
        tryShow();
    }

    /// <summary>Asks the next question, such as an invitation that had to wait for the battle screen, unless one is open.</summary>
    public static void resume()
    {
        if (UIModule.getInstance().getUIData<CommitUIData>() == null)
            pop();
    }

    /// <summary>Forgets all questions.</summary>
    public static void clear()
    {
        g_commitRequests.ForEach(release);
        g_commitRequests.Clear();
        m_currentNode = null;
    }

    /// <summary>Declines all other team invitations when the player accepts the first.</summary>
    public static void denyOtherTeam()
    {
        for (var i = 1; i < g_commitRequests.Count;)
        {
            var request = g_commitRequests[i];
            if (request.type != CommitUIData.CommitType.TEAM)
            {
                i++;
                continue;
            }
            var resultHandle = request.resultHandle;
            g_commitRequests.RemoveAt(i);
            release(request);
            resultHandle?.Invoke(false);
        }
    }

    private static void add(
        CommitUIData.CommitType type, string? warning, int cost, Action<bool>? resultHandle,
        bool forceYes = false, bool needsTouch = false, Action? onClosed = null, string? inviter = null, int roomID = NO_ROOM)
    {
        var request = ClassObjectPool<CommitRequest>.getInstance().get();
        request.type = type;
        request.warning = warning ?? "";
        request.cost = cost;
        request.resultHandle = resultHandle;
        request.onClosed = onClosed;
        request.forceYes = forceYes;
        request.needsTouch = needsTouch;
        request.inviter = inviter;
        request.roomID = roomID;
        g_commitRequests.Insert(m_currentNode == null ? 0 : g_commitRequests.IndexOf(m_currentNode) + 1, request);
        tryShow();
    }

    private static void tryShow()
    {
        if (m_currentNode != null || g_commitRequests.Count == 0 || mustWait(g_commitRequests[0]))
            return;
        m_currentNode = g_commitRequests[0];
        display(m_currentNode);
    }

    private static bool mustWait(CommitRequest request) =>
        request.type == CommitUIData.CommitType.TEAM && UIModule.getInstance().getUIData<BattleUIdata>() is not { shown: true };

    private static void display(CommitRequest request)
    {
        var ui = UIModule.getInstance();
        var depth = ui.getMaxDepth();
        if (ui.getUIData<CommitUIData>() is not { shown: true })
            ui.open(UIPaths.COMMIT);
        if (ui.getUIData<CommitUIData>() is not { } window)
            return;
        window.setDepth(depth);
        window.showTip(request.type, request.warning, request.cost, request.resultHandle, request.onClosed, request.forceYes);
        window.setKeyEnabled(!request.needsTouch);
    }

    private static void release(CommitRequest request)
    {
        request.resultHandle = null;
        request.onClosed = null;
        ClassObjectPool<CommitRequest>.getInstance().release(request);
    }

    private sealed class CommitRequest
    {
        public CommitUIData.CommitType type;
        public string warning = "";
        public int cost;
        public Action<bool>? resultHandle;
        public Action? onClosed;
        public bool forceYes;
        public bool needsTouch;
        public string? inviter;
        public int roomID;
    }
}
