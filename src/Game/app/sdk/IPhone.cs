namespace sdk;

/// <summary>The phone's own side of the program, where the publisher's and the vendors' services live.</summary>
public interface IPhone
{
    /// <summary>The program's window as the phone's system knows it; many services ask for it.</summary>
    IPhoneObject activity { get; }

    IPhoneObject findClass(string name);
}

/// <summary>A class or an object on the phone's side. Its methods are called by name, and may throw anything.</summary>
public interface IPhoneObject : IDisposable
{
    void call(string method, params IReadOnlyList<object?> arguments);

    T call<T>(string method, params IReadOnlyList<object?> arguments);
}

/// <summary>Gets what the phone's side answers, by the name of an operation.</summary>
public interface IPhoneListener
{
    void onAnswer(string operation, string data);
}
