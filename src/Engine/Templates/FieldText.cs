using Engine.Templates;

namespace Engine;

public delegate bool TextParser<T>(ReadOnlySpan<char> text, out T value);

/// <summary>The text of one field in a template, and the context needed to parse it.</summary>
public readonly struct FieldText
{
    private readonly TemplateBuilder _builder;
    private readonly Node _node;

    internal FieldText(TemplateBuilder builder, Node node, string field, string text)
    {
        _builder = builder;
        _node = node;
        Field = field;
        Text = text;
    }

    /// <summary>Without the quotes.</summary>
    public string Text { get; }

    private string Field { get; }

    public T? Parse<T>(TextParser<T> parser)
    {
        if (parser(Text, out var value))
            return value;
        _builder.Report($"\"{Text}\" is no value for {Field}, which takes {Describe(typeof(T))}");
        return default;
    }

    public T Enum<T>() where T : struct, Enum => Parse<T>(TryEnum);

    /// <summary>Loads the asset that the text names.</summary>
    public T? Asset<T>() where T : class
    {
        if (Text.Length == 0)
            return null;
        if (_builder.Library.LoadAsset(Text) is T asset)
            return asset;
        _builder.Report($"{Field} needs the {typeof(T).Name} \"{Text}\", which doesn't exist");
        return null;
    }

    /// <summary>The elements of "[a b c]".</summary>
    public T[] Items<T>(Func<FieldText, T> read)
    {
        var texts = TemplateSyntax.SplitItems(Text);
        var items = new T[texts.Count];
        for (var i = 0; i < items.Length; i++)
            items[i] = read(new FieldText(_builder, _node, Field, texts[i]));
        return items;
    }

    /// <summary>
    /// A node of the same template, or a component on it. The target may stand further down, so the field is set
    /// when the template is complete.
    /// </summary>
    public void Refer<T>(Action<T?> set) where T : class
    {
        var field = this;
        if (Text.Length > 0)
            _builder.Later(() => set(field.Target<T>()));
    }

    public void ReferAll<T>(Action<T[]> set) where T : class
    {
        var field = this;
        _builder.Later(() => set(field.Items(static item => item.Target<T>()!)));
    }

    private T? Target<T>() where T : class
    {
        var node = _builder.FindTarget(_node, Text);
        var target = typeof(T) == typeof(Node) ? node as T : node?.Get<T>();
        if (target == null)
            _builder.Report($"{Field} needs a {typeof(T).Name} at \"{Text}\", and there is none");
        return target;
    }

    private static bool TryEnum<T>(ReadOnlySpan<char> text, out T value) where T : struct, Enum =>
        System.Enum.TryParse(text, ignoreCase: true, out value);

    private static string Describe(Type type) =>
        type.IsEnum ? string.Join(" or ", System.Enum.GetNames(type))
        : type.Name.StartsWith("Vector") ? "numbers with commas between them"
        : type.IsPrimitive ? "a number"
        : $"a {type.Name}";
}
