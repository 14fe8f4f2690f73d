namespace brav.vrk.battle.logic.attribute;

/// <summary>What a unit's attributes see of the sources that feed them.</summary>
public interface IAttributeUpdater
{
    /// <summary>Gives every source below a new chance.</summary>
    void init();

    /// <summary>Collects what the sources that count give, by priority.</summary>
    void active(SortedList<int, List<AttributeUpdaterData>> activeDataMap);

    /// <summary>Drops the sources whose condition fails with these attributes.</summary>
    /// <returns>Whether none had to be dropped.</returns>
    bool checkValid(BattleUnit owner, BattleAttribute attr);

    void setValid(bool flag);

    bool isValid();
}

/// <summary>
/// One source of attributes: a piece of equipment, a talent, a page of the handbook. Sources form a tree; a source that
/// doesn't count takes those below it along. The order of the tree is the order in which all clients compute.
/// </summary>
public partial class BaseAttributeUpdater : IAttributeUpdater
{
    protected BattleUnit m_owner;

    /// <summary>What the source itself gives.</summary>
    protected readonly List<AttributeUpdaterData> m_data = [];

    private readonly List<BaseAttributeUpdater> m_childUpdaterList = [];
    private bool m_isValid = true;
    private bool m_duty = true;

    public BaseAttributeUpdater(BattleUnit owner) => m_owner = owner;

    /// <summary>For kinds that are used again and again; they get their owner when they are taken from their pool.</summary>
    public BaseAttributeUpdater() { }

    public BattleUnit getOwner() => m_owner;

    public int getChildCount() => m_childUpdaterList.Count;

    public void addChild(BaseAttributeUpdater updater)
    {
        updater.setValid(true);
        m_childUpdaterList.Add(updater);
    }

    /// <summary>Takes the whole tree below apart; the sources stay with those who made them.</summary>
    public void clearChild()
    {
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            child.clearChild();
        m_childUpdaterList.Clear();
    }

    public void reset()
    {
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            child.reset();
        m_isValid = true;
        resetData();
    }

    public void resetData()
    {
        foreach (AttributeUpdaterData data in m_data)
            data.release();
        m_data.Clear();
    }

    public virtual void open() => setDuty();

    public virtual void init()
    {
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            child.init();
        setValid(true);
    }

    /// <summary>Has the source look at what it gives anew. The unit's attributes need the same call.</summary>
    public virtual void setDuty() => m_duty = true;

    /// <summary>Gathers anew what the source gives.</summary>
    public virtual void refresh() { }

    /// <summary>Whether the source counts for a unit with these attributes.</summary>
    public virtual bool checkValidImp(BattleAttribute attr) => true;

    public virtual void setValidImp(bool flag) { }

    public virtual void close()
    {
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            child.close();
        resetData();
        m_childUpdaterList.Clear();
    }

    /// <summary>Comes once the unit's attributes are settled.</summary>
    public virtual void onFinish()
    {
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            child.onFinish();
    }

    public void active(SortedList<int, List<AttributeUpdaterData>> activeDataMap)
    {
        if (!m_isValid)
            return;

        prepareActive();
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            child.active(activeDataMap);
        foreach (AttributeUpdaterData data in m_data)
        {
            int priority = data.calPriority();
            if (!activeDataMap.TryGetValue(priority, out List<AttributeUpdaterData>? group))
                activeDataMap.Add(priority, group = []);
            group.Add(data);
        }
    }

    public void prepareActive()
    {
        if (!m_duty)
            return;
        refresh();
        m_duty = false;
    }

    public bool checkValid(BattleUnit owner, BattleAttribute attr)
    {
        var ok = true;
        if (m_isValid && !checkValidImp(attr))
        {
            setValid(false);
            ok = false;
        }
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            if (child.m_isValid)
                ok &= child.checkValid(owner, attr);
        return ok;
    }

    /// <summary>Appends this node and all nodes below it, parents first.</summary>
    protected void collectNodes(List<BaseAttributeUpdater> nodes)
    {
        nodes.Add(this);
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            child.collectNodes(nodes);
    }

    public void setValid(bool flag)
    {
        m_isValid = flag;
        setValidImp(flag);
    }

    public bool isValid() => m_isValid;

    public void addAttr(ItemAttr itemAttr, string reason) => addData(reason).setAttribute(itemAttr);

    /// <summary>An empty entry for something that the source gives.</summary>
    /// <param name="reason">Names the source in listings.</param>
    protected virtual AttributeUpdaterData getData(string reason)
    {
        AttributeUpdaterData data = ClassObjectPool<AttributeUpdaterData>.getInstance().get();
        data.reset();
        data.setReason(reason);
        return data;
    }

    private AttributeUpdaterData addData(string reason)
    {
        AttributeUpdaterData data = getData(reason);
        m_data.Add(data);
        return data;
    }
}
