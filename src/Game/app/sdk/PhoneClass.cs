using Engine;

namespace sdk;

/// <summary>
/// The native class of a service. Its failures are logged and otherwise ignored: the game goes on without
/// the service.
/// </summary>
internal sealed class PhoneClass(string name)
{
    private IPhoneObject? m_class;

    public void call(string method, params IReadOnlyList<object?> arguments)
    {
        try
        {
            find().call(method, arguments);
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
        }
    }

    /// <summary>The call's result, or the type's default after a failure.</summary>
    public T? call<T>(string method, params IReadOnlyList<object?> arguments)
    {
        try
        {
            return find().call<T>(method, arguments);
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
            return default;
        }
    }

    private IPhoneObject find() =>
        m_class ??= (Phone.current ?? throw new InvalidOperationException($"{name} exists on phones only.")).findClass(name);
}
