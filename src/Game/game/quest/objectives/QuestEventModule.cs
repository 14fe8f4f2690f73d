using brav.vrk.battle.logic.equip.e;
using brav.vrk.growth.command;
using brav.vrk.quest.command;

namespace brav.vrk.quest;

/// <summary>Counts game events towards the enabled objectives and reports each change to the server.</summary>
[RegisterModule(Load = true)]
public sealed class QuestEventModule : Module<QuestEventModule>
{
    private const int TYPE_COUNT = (int)QuestObjectType.QOT_COUNT;

    // The arrays are indexed by objective type.
    private readonly Dictionary<Type, QuestEventHandler?[]> m_eventHandlers = [];
    private readonly HashSet<Type>?[] m_questEvents = new HashSet<Type>?[TYPE_COUNT];
    private readonly QuestEventHandler?[] m_questHandlers = new QuestEventHandler?[TYPE_COUNT];

    private readonly Dictionary<Type, HashSet<QuestObject>> m_listeners = [];
    private readonly HashSet<QuestObject> m_refreshListeners = [];

    /// <summary>A battle that catches up repeats kills and finds that were counted when they happened.</summary>
    private static bool isRepeating => BattleModule.getInstance().getBattle()?.frame?.isNews() == false;

    public override int start()
    {
        foreach (var (marker, create) in Registrations.questEvents)
            addHandler(marker, create());
        return base.start();
    }

    public void register(QuestObject objective)
    {
        foreach (Type eventType in getEventTypes(objective))
            m_listeners[eventType].Add(objective);
        if (listenRefresh(objective.param.type))
            m_refreshListeners.Add(objective);
    }

    public void unRegister(QuestObject objective)
    {
        foreach (Type eventType in getEventTypes(objective))
            m_listeners[eventType].Remove(objective);
        m_refreshListeners.Remove(objective);
    }

    /// <summary>Evaluates the objectives that describe a state, such as a level or a number of friends, without an event.</summary>
    public void refresh()
    {
        if (isRepeating)
            return;
        foreach (QuestObject objective in m_refreshListeners)
            offer(null, objective, m_questHandlers[objective.param.type]);

        // Those about worn equipment only count with their event, and may begin when the hero is dressed already.
        if (LocalPlayer.hero is { } hero)
            EventModule.raise<EquipItemEvent>(e => e.caster = hero);
    }

    public HashSet<QuestObject>? getListeners(EventBase e) => m_listeners.GetValueOrDefault(e.GetType());

    public QuestEventHandler? getHandler(ushort objectiveType, EventBase e) =>
        objectiveType < TYPE_COUNT ? m_eventHandlers.GetValueOrDefault(e.GetType())?[objectiveType] : null;

    public bool listenRefresh(ushort objectiveType) => m_questHandlers.ElementAtOrDefault(objectiveType) != null;

    private static void offer(EventBase? e, QuestObject objective, QuestEventHandler? handler)
    {
        if (handler == null || objective.finished != 0)
            return;
        bool isChanged = handler.onEvent(e, objective);
        if (isChanged && createReport(objective) is { } report)
            ProgressReportModule.getInstance().add(report);
    }

    private static ProgressReport? createReport(QuestObject objective) => objective.type switch
    {
        QUEST_TYPE.QT_QUEST => UpdateQuestCommand.create().init(objective),
        QUEST_TYPE.QT_ACHIEVEMENT => UpdateAchievementCommand.create().init(objective),
        QUEST_TYPE.QT_GROWTH => UpdateGrowthCommand.create().init(objective),
        _ => null,
    };

    private HashSet<Type> getEventTypes(QuestObject objective) => m_questEvents.ElementAtOrDefault(objective.param.type) ?? [];

    private void addHandler(RegisterQuestEvent marker, QuestEventHandler handler)
    {
        if (!m_eventHandlers.TryGetValue(marker.m_eventType, out var handlers))
        {
            m_eventHandlers[marker.m_eventType] = handlers = new QuestEventHandler?[TYPE_COUNT];
            m_listeners[marker.m_eventType] = [];
            EventModule.getInstance().registerGlobalEventHandle(marker.m_eventType, new QuestEventAdapter(this));
        }

        var type = (int)marker.m_questType;
        handlers[type] = handler;
        (m_questEvents[type] ??= []).Add(marker.m_eventType);
        if (marker.m_listenRefresh)
            m_questHandlers[type] = handler;
    }

    /// <summary>Passes the events of one class from the event bus to the objectives that listen for it.</summary>
    private sealed class QuestEventAdapter(QuestEventModule module) : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            if (isRepeating)
                return;
            foreach (QuestObject objective in module.getListeners(e)!)
                offer(e, objective, module.getHandler(objective.param.type, e));
        }
    }
}
