namespace brav.conf;

/// <summary>A section of the player configuration. Its public fields are what is stored.</summary>
public interface IPlayerConfig
{
    /// <summary>Called after the file was read, whether or not it had this section.</summary>
    void onDataLoaded();
}

/// <summary>The base of a section; each is a singleton.</summary>
public abstract class PlayerConfig<T> : IPlayerConfig where T : PlayerConfig<T>, new()
{
    public static readonly T Instance = new();

    public static T getInstance() => Instance;

    public virtual void onDataLoaded() { }
}

/// <summary>Makes a class a section of the player configuration.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
[RegistrationMarker("playerConfigs", typeof(IPlayerConfig), Factory = "getInstance")]
public sealed class PlayerConfigAttribute : Attribute;
