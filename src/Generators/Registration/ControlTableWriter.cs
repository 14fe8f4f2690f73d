namespace Generators.Registration;

/// <summary>Writes the table of one owner class as a part of that class.</summary>
/// <param name="keys">The listed controls in their order; a slot each.</param>
/// <param name="made">For each slot the control that is made for it: the listed one or its replacement.</param>
internal sealed class ControlTableWriter(
    PartialClass owner, IReadOnlyList<MarkedControl> keys, IReadOnlyList<MarkedControl> made, FieldBinding? binding)
{
    private readonly SourceBuilder source = owner.Open();

    public string Write()
    {
        source.Line("protected override ControlTable controlTable => RegisteredControls.Instance;");
        source.Line();
        source.Open("private sealed class RegisteredControls : ControlTable");
        source.Line("public static readonly RegisteredControls Instance = new RegisteredControls();");
        source.Line();
        WriteConstructor();
        source.Line();
        WriteFactory();
        binding?.WriteTo(source);
        source.CloseAll();
        return source.ToString();
    }

    private void WriteConstructor()
    {
        source.Open($"private RegisteredControls() : base({keys.Count})");
        for (int slot = 0; slot < keys.Count; slot++)
            source.Line($"add<global::{keys[slot].FullName}>({slot}, {Literal(made[slot].Routine)}, {Literal(made[slot].LateRoutine)});");
        source.Close();
    }

    private void WriteFactory()
    {
        source.Open("public override AbstractControl create(int slot, ControlOwner owner)");
        source.Open("switch (slot)");
        for (int slot = 0; slot < made.Count; slot++)
            source.Line($"case {slot}: return new global::{made[slot].FullName}(({owner.Name})owner);");
        source.Line("default: throw new System.ArgumentOutOfRangeException(nameof(slot));");
        source.Close();
        source.Close();
    }

    private static string Literal(bool value) => value ? "true" : "false";
}
