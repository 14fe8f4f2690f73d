namespace Generators.Records;

/// <summary>Generates the statements that serialise fields in one direction.</summary>
internal abstract class TransferWriter(SourceBuilder source)
{
    protected SourceBuilder Source { get; } = source;

    /// <summary>A field of its own.</summary>
    public abstract void Write(FieldModel field);

    /// <summary>A field at a known place of a run.</summary>
    public abstract void WriteAt(string run, int offset, FieldModel field);

    /// <summary>What must be there before a union's members.</summary>
    public virtual void Prepare(FieldModel union)
    {
    }
}

/// <summary>Writes the statements of a record's dump.</summary>
internal sealed class DumpWriter(SourceBuilder source) : TransferWriter(source)
{
    public override void Write(FieldModel field)
    {
        switch (field.Form)
        {
            case WireForm.Value or WireForm.Record:
                Source.Line($"{field.Name}.dump(message);");
                break;
            case WireForm.Enum:
                Source.Line($"message.pack((byte){field.Name});");
                break;
            case WireForm.List or WireForm.Array:
                Source.Line($"message.packCount({field.Name});");
                Source.Line($"foreach ({field.Type} item in CollectionsMarshal.AsSpan({field.Name}))");
                Source.Line("    item.dump(message);");
                break;
            default:
                Source.Line($"message.pack({field.Name});");
                break;
        }
    }

    public override void WriteAt(string run, int offset, FieldModel field) =>
        Source.Line($"{run}.put({offset}, {(field.Form == WireForm.Enum ? "(byte)" : "")}{field.Name});");
}

/// <summary>Writes the statements of a record's load.</summary>
internal sealed class LoadWriter(SourceBuilder source) : TransferWriter(source)
{
    public override void Prepare(FieldModel union) => Source.Line($"{union.Name} ??= new {union.Type}();");

    public override void Write(FieldModel field)
    {
        switch (field.Form)
        {
            case WireForm.Value:
                Source.Line($"{field.Name}.load(message);");
                break;
            case WireForm.Record:
                Source.Line($"({field.Name} ??= {field.Creation}).load(message);");
                break;
            case WireForm.Secret:
                Source.Line($"message.unpackSecret(ref {field.Name});");
                break;
            case WireForm.List or WireForm.Array:
                Source.Open($"for (int left = message.unpackCount(ref {field.Name}); left > 0; left--)");
                Source.Line($"{field.Type} item = {field.Creation};");
                Source.Line("item.load(message);");
                Source.Line($"{field.Name}.Add(item);");
                Source.Close();
                break;
            default:
                Source.Line($"message.unpack(ref {field.Name});");
                break;
        }
    }

    public override void WriteAt(string run, int offset, FieldModel field) => Source.Line(field.Form switch
    {
        WireForm.Bool => $"{field.Name} = {run}.get<byte>({offset}) != 0;",
        WireForm.Enum => $"{field.Name} = ({field.Type}){run}.get<byte>({offset});",
        _ => $"{field.Name} = {run}.get<{field.Type}>({offset});",
    });
}
