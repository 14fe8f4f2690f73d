namespace brav.core;

/// <summary>
/// Creates the registered modules and drives them: <see cref="start"/> once, <see cref="routine"/> every frame,
/// <see cref="stop"/> at the end. Each of them stops at the first result other than 0, and returns it.
/// </summary>
public sealed class Service
{
    private static Service? s_instance;

    private readonly List<IModule> m_modules = [];
    private readonly List<IModule> m_routineModules = [];
    private readonly Dictionary<Type, bool> m_routineInfo = [];

    internal Service(ReadOnlySpan<Registration<RegisterModule, IModule>> registrations)
    {
        foreach (var (marker, create) in registrations)
        {
            if (!marker.Load)
                continue;
            var module = create();
            m_routineInfo.Add(module.GetType(), marker.Routine);
            m_modules.Add(module);
        }
    }

    public static Service getInstance() => s_instance ?? create();

    public int init() => visit(m_modules, static module => module.init());

    /// <summary>
    /// Starts the modules in passes: one that can't start yet is retried, as long as every pass starts at least one.
    /// </summary>
    /// <returns>-1 when a pass started nothing.</returns>
    public int start()
    {
        var waiting = m_modules.Count;
        while (waiting > 0)
        {
            var started = 0;
            foreach (var module in m_modules)
            {
                if (!module.checkStart() || module.isStarted())
                    continue;

                var status = module.start();
                if (status != 0)
                    return status;
                started++;
                if (m_routineInfo[module.GetType()])
                    m_routineModules.Add(module);
            }

            if (started == 0)
                return -1;
            waiting -= started;
        }
        return 0;
    }

    public int routine(int deltaTime)
    {
        foreach (var module in m_routineModules)
        {
            var status = module.routine(deltaTime);
            if (status != 0)
                return status;
        }
        return 0;
    }

    /// <summary>Stops the modules in the order in which they were created; afterwards the service has none.</summary>
    public int stop()
    {
        var status = visit(m_modules, static module => module.stop());
        if (status != 0)
            return status;

        m_modules.Clear();
        m_routineModules.Clear();
        m_routineInfo.Clear();
        return 0;
    }

    private static Service create()
    {
        s_instance = new Service(Registrations.modules);
        ModuleInstances.onCreated(static () => s_instance = null);
        return s_instance;
    }

    private static int visit(List<IModule> modules, Func<IModule, int> operation)
    {
        foreach (var module in modules)
        {
            var status = operation(module);
            if (status != 0)
                return status;
        }
        return 0;
    }
}
