namespace brav.core;

/// <summary>
/// Attaches a control to every owner of a class; its place in the order stands in the list controls.OWNER.txt. A partial
/// class that declares no constructor gets generated ones.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class RegisterControl(Type ownerType) : Attribute
{
    public Type OwnerType { get; } = ownerType;

    /// <summary>The control that this one replaces.</summary>
    public Type? ReplaceControlType { get; set; }

    /// <summary>The owner calls the control's routine and routinePerform.</summary>
    public bool Routine { get; set; }

    /// <summary>The owner calls the control's lateRoutine.</summary>
    public bool LateRoutine { get; set; }
}
