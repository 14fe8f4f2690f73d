namespace brav.vrk.battle.logic.attribute;

/// <summary>The interface through which the attribute control drives an updater tree.</summary>
public interface IAttributeUpdater
{
    /// <summary>Makes the whole tree valid again.</summary>
    void init();

    /// <summary>Collects the contributions of all valid nodes, by priority.</summary>
    void active(SortedList<int, List<AttributeUpdaterData>> activeDataMap);

    /// <summary>Invalidates the nodes whose condition fails with these attributes.</summary>
    /// <returns>False if any node was invalidated.</returns>
    bool checkValid(BattleUnit owner, BattleAttribute attr);

    void setValid(bool flag);

    bool isValid();
}

/// <summary>
/// One source of attributes, such as an item or a talent. Updaters form a tree, and an invalid node disables its subtree.
/// All clients apply the contributions in the order of the tree.
/// </summary>
public partial class BaseAttributeUpdater : IAttributeUpdater
{
    protected BattleUnit m_owner;

    /// <summary>The node's own contributions.</summary>
    protected readonly List<AttributeUpdaterData> m_data = [];

    private readonly List<BaseAttributeUpdater> m_childUpdaterList = [];
    private bool m_isValid = true;
    private bool m_duty = true;

    public BaseAttributeUpdater(BattleUnit owner) => m_owner = owner;

    /// <summary>For pooled updaters, which get their owner when they are taken from the pool.</summary>
    public BaseAttributeUpdater() { }

    public BattleUnit getOwner() => m_owner;

    public int getChildCount() => m_childUpdaterList.Count;

    public void addChild(BaseAttributeUpdater updater)
    {
        updater.setValid(true);
        m_childUpdaterList.Add(updater);
    }

    /// <summary>Detaches the whole subtree. The nodes still belong to their creators.</summary>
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

    /// <summary>Marks the node dirty. The unit's attribute control has to be marked too.</summary>
    public virtual void setDuty() => m_duty = true;

    /// <summary>Rebuilds the node's contributions.</summary>
    public virtual void refresh() { }

    /// <summary>Whether the node's condition holds with these attributes.</summary>
    public virtual bool checkValidImp(BattleAttribute attr) => true;

    public virtual void setValidImp(bool flag) { }

    public virtual void close()
    {
        foreach (BaseAttributeUpdater child in m_childUpdaterList)
            child.close();
        resetData();
        m_childUpdaterList.Clear();
    }

    /// <summary>Called after each complete recalculation.</summary>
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

    /// <summary>Takes an empty contribution from the pool.</summary>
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
