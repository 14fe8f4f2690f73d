using System.Reflection;
using System.Runtime.ExceptionServices;

namespace brav.core;

/// <summary>The base of every module: a singleton of <typeparamref name="T"/>, created on first use.</summary>
public abstract class Module<T> : IModule where T : IModule, new()
{
    private static T? s_instance;
    private bool m_started;

    public static T getInstance() => s_instance ?? create();

    public override int init() => 0;

    public override int start()
    {
        m_started = true;
        return 0;
    }

    public override bool isStarted() => m_started;

    public override bool checkStart() => true;

    public override int routine(int deltaTime) => 0;

    public override int stop() => 0;

    private static T create()
    {
        try
        {
            s_instance = new T();
        }
        catch (TargetInvocationException wrapped) when (wrapped.InnerException != null)
        {
            ExceptionDispatchInfo.Throw(wrapped.InnerException); // a generic constructor call wraps the exception
        }
        ModuleInstances.onCreated(static () => s_instance = default);
        return s_instance!;
    }
}
