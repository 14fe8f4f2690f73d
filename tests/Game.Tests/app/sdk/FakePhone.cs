using sdk;

/// <summary>A phone that records every call as "Class.method(arguments)" and returns the configured answers.</summary>
public sealed class FakePhone : IPhone
{
    public readonly List<string> calls = [];
    public readonly Dictionary<string, Func<object?[], object?>> answers = [];

    public IPhoneObject activity => new Thing(this, "activity");

    public IPhoneObject findClass(string name) => new Thing(this, name[(name.LastIndexOf('.') + 1)..]);

    private sealed class Thing(FakePhone phone, string name) : IPhoneObject
    {
        public void call(string method, params IReadOnlyList<object?> arguments) => answer(method, arguments);

        public T call<T>(string method, params IReadOnlyList<object?> arguments) => answer(method, arguments) switch
        {
            T result => result,
            string next when typeof(T) == typeof(IPhoneObject) => (T)(object)new Thing(phone, next),
            _ => default!,
        };

        public void Dispose() { }

        public override string ToString() => name;

        private object? answer(string method, IReadOnlyList<object?> arguments)
        {
            phone.calls.Add($"{name}.{method}({string.Join(", ", arguments)})");
            return phone.answers.GetValueOrDefault(method)?.Invoke([.. arguments]);
        }
    }
}
