using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

internal enum LU_Status
{
    OK,
    MAX,

    /// <summary>The cost can't be paid.</summary>
    POOR,

    /// <summary>The hero's level is too low.</summary>
    LOCK,

    /// <summary>Not evaluated yet.</summary>
    COUNT,
}

/// <param name="msg">Says why the level-up isn't possible.</param>
internal readonly record struct LU_StatusData(LU_Status status, string? msg = null)
{
    public static LU_StatusData ok => new(LU_Status.OK);

    public static LU_StatusData max => new(LU_Status.MAX, MokuaiStringTable.StatusMax);

    public bool isOK => status == LU_Status.OK;

    public static LU_StatusData locked(int unlockLevel) => new(LU_Status.LOCK, MokuaiStringTable.StatusLock.format(unlockLevel));

    public static LU_StatusData poor(string? lacking) => new(LU_Status.POOR, MokuaiStringTable.StatusPoor.format(lacking));

    public static LU_StatusData forCost(CostDetail cost, BattleUnit hero) =>
        BagUIUtils.checkCost(cost, hero, showToast: false) ? ok : poor(BagUIUtils.getCostName(cost));

    public string? getBtnStr() => status switch
    {
        LU_Status.OK or LU_Status.POOR => MokuaiStringTable.BtnCommit,
        LU_Status.MAX => MokuaiStringTable.BtnLevelMax,
        LU_Status.LOCK => MokuaiStringTable.BtnLock,
        _ => "",
    };
}

/// <summary>A tab that compares something's level with the next one and raises it: the extractor, the bottle or a block.</summary>
internal abstract class LevelUpComponent(Node go, string guideKey) : MokuaiPanel(go, guideKey)
{
    protected readonly RequestLock m_isSending = new();

    protected LU_StatusData m_statusData = new(LU_Status.COUNT);

    /// <summary>
    /// What the last request leads to. The hero gets the new level a few frames after the answer, and until then the next
    /// question would name the old price.
    /// </summary>
    protected uint m_requestedLevel;

    private readonly LevelInfoComponent m_curLevelInfoComponent = new(go.Need("Info/Cur"));
    private readonly LevelInfoComponent m_nextLevelInfoComponent = new(go.Need("Info/Next"));

    protected abstract string getDetailStrImp(uint level);

    protected virtual string getNextDetailStrImp(uint level) => getDetailStrImp(level);

    /// <summary>Whether the level-up may start. Shows a toast if the status is against it.</summary>
    protected bool checkStatus()
    {
        if (!m_statusData.isOK)
            Toast.low(m_statusData.msg);
        return m_statusData.isOK && !m_isSending.isHeld;
    }

    /// <summary>Fills the two cards; the status has to be evaluated first.</summary>
    protected void setLevelInfo(uint level)
    {
        m_curLevelInfoComponent.setData(getLevelStr(level), getDetailStrImp(level));
        if (m_statusData.status == LU_Status.MAX)
            m_nextLevelInfoComponent.setData(MokuaiStringTable.LevelMax, MokuaiStringTable.DetailMax!);
        else
            m_nextLevelInfoComponent.setData(getLevelStr(level + 1), getNextDetailStrImp(level + 1));
    }

    private static string getLevelStr(uint level) => MokuaiStringTable.Level.format(level);

    private sealed class LevelInfoComponent(Node go)
    {
        private readonly Label m_level = go.Need<Label>("bg/Label");
        private readonly Label m_detail = go.Need<Label>("Detail");

        public void setData(string level, string detail)
        {
            m_level.Text = level;
            m_detail.Text = detail;
        }
    }
}
