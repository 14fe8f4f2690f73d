using System.Diagnostics;
using brav.vrk.battle.logic.bags.e;

namespace brav.vrk.item;

/// <summary>An item notice received during a request. A deletion has an empty item that carries only the location.</summary>
public readonly record struct ServerUpdateItem(byte bagType, Item item);

/// <summary>A character's item version, what the running item request has changed, and the reward popups to show.</summary>
public sealed class ItemControl
{
    /// <summary>The item version last received from the server.</summary>
    public int version;

    /// <summary>A request is in flight, and item notices are collected for it.</summary>
    public bool isServerUpdateItem;

    /// <summary>That request announces the items that it gains.</summary>
    public bool isServerAddItem;

    /// <summary>The hero was last seen in the camp or a team room. If it arrives there again, the connection was lost.</summary>
    public bool isResting;

    public readonly List<ServerUpdateItem> serverupdateItemList = [];
    public readonly List<Item> serverAddItemList = [];
    public readonly ServerRewardData serverRewardData = new();
    public readonly Queue<UIRewardData> uiRewardDataList = [];

    /// <summary>The counts of the stacks in the bags before the request in flight, by uuid.</summary>
    private readonly Dictionary<string, uint> m_countsBefore = [];

    private readonly List<(byte[] request, long time)> m_answered = [];

    /// <summary>
    /// Remembers how large the hero's stacks are. Call it before a request is sent for the first time: when it is repeated after a
    /// reconnect, the hero may have the gains already.
    /// </summary>
    public void rememberCounts(BattleUnit hero)
    {
        if (hero.itemVersion == version)
        {
            m_countsBefore.Clear();
            foreach (Item item in hero.asHero().bag.items)
                m_countsBefore[item.getUuid()] = item.count;
            return;
        }

        // The hero's bags lag behind what the last request has changed.
        foreach ((byte bagType, Item item) in serverupdateItemList)
            if (bagType == (byte)BAG_TYPE.BT_BAG)
                m_countsBefore[item.getUuid()] = item.count;
    }

    /// <summary>Starts to collect the notices of a request.</summary>
    public void beginRequest()
    {
        isServerUpdateItem = true;
        serverupdateItemList.Clear();
    }

    /// <summary>Call when a request has been answered.</summary>
    public void rememberAnswer(byte[] request) => m_answered.Add((request, Stopwatch.GetTimestamp()));

    /// <summary>Whether an equal request was answered after a press. Call it in the order of the presses.</summary>
    /// <param name="pressTime">A timestamp, because a press and an answer can come in the same frame.</param>
    public bool wasAnsweredAfter(long pressTime, byte[] request)
    {
        m_answered.RemoveAll(answer => answer.time <= pressTime);
        return m_answered.Exists(answer => answer.request.AsSpan().SequenceEqual(request));
    }

    /// <summary>Returns how large a stack in the bags was before the request in flight, or 0 for a new one.</summary>
    public uint getCountBefore(string uuid) =>
        m_countsBefore.TryGetValue(uuid, out uint count) ? count : Cmd_Item.getLocalHero()?.asHero().bag.findItemByUuid(uuid)?.count ?? 0;

    /// <summary>Returns the item that the server reported for a place during the last request, or null.</summary>
    public Item? findItem(byte bagType, int bagIndex, int pos) =>
        serverupdateItemList.Find(update => (update.bagType, update.item.bagIndex, update.item.pos) == (bagType, bagIndex, pos)).item;

    /// <summary>Replaces the entry with the same uuid, if there is one.</summary>
    public void addserverAddItemList(Item item)
    {
        int index = serverAddItemList.FindIndex(added => added.getUuid() == item.getUuid());
        if (index < 0)
            serverAddItemList.Add(item);
        else
            serverAddItemList[index] = item;
    }

    /// <summary>Raises a <see cref="GetItemEvent"/> for each item that the request has gained.</summary>
    public void disGetItemEvent()
    {
        if (!isServerAddItem || Cmd_Item.getLocalHero() is not { } hero)
            return;
        foreach (Item item in serverAddItemList)
            GetItemEvent.raise(item, hero);
        serverAddItemList.Clear();
    }

    /// <summary>Queues a popup with a copy of the collected rewards, unless there are none.</summary>
    public void queueRewardPopup(DIFFICULTY_TYPE type, string name, bool refresh)
    {
        if (serverRewardData.Count == 0)
            return;
        UIRewardData popup = ClassObjectPool<UIRewardData>.getInstance().get();
        popup.setData(type, serverRewardData, name, refresh);
        uiRewardDataList.Enqueue(popup);
    }

    /// <summary>Collects the rewards that an answer has listed, in place of what was collected, and queues their popup.</summary>
    public void queueRewardPopup(List<RewardItem> rewards, LangText title)
    {
        serverRewardData.clear();
        serverRewardData.add(rewards);
        queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, $"{title}", refresh: false);
    }

    /// <summary>Drops the popups of the floor that the hero comes from, and the one for a raid's reward, which is queued anew.</summary>
    public void clearRewardDatas()
    {
        for (int left = uiRewardDataList.Count; left > 0; left--)
        {
            UIRewardData popup = uiRewardDataList.Dequeue();
            if (isResting && popup.type != DIFFICULTY_TYPE.DT_TEAMRAID)
                uiRewardDataList.Enqueue(popup);
            else
                ClassObjectPool<UIRewardData>.getInstance().release(popup);
        }
    }
}
