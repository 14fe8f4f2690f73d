namespace brav.core;

/// <summary>Registers a module with the service.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("modules", typeof(IModule), Factory = "getInstance")]
public sealed class RegisterModule : Attribute
{
    /// <summary>The service creates, starts and stops the module.</summary>
    public bool Load { get; set; }

    /// <summary>The service runs the module's routine every frame once it has started.</summary>
    public bool Routine { get; set; }
}
