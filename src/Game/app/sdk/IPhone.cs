namespace sdk;

/// <summary>The native side of the program on a phone, which hosts the publisher's and the vendors' services.</summary>
public interface IPhone
{
    /// <summary>The program's window as the phone's system knows it; many services ask for it.</summary>
    IPhoneObject activity { get; }

    IPhoneObject findClass(string name);
}

/// <summary>A native class or object. Its methods are called by name, and may throw anything.</summary>
public interface IPhoneObject : IDisposable
{
    void call(string method, params IReadOnlyList<object?> arguments);

    T call<T>(string method, params IReadOnlyList<object?> arguments);
}

/// <summary>Receives the native side's callbacks, by the name of an operation.</summary>
public interface IPhoneListener
{
    void onAnswer(string operation, string data);
}
