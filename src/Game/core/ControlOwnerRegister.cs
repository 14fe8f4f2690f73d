namespace brav.core;

/// <summary>
/// Remembers the newest owner of each class. A record builds its controls without arguments; this is where they find
/// the owner that is being built.
/// </summary>
public static class ControlOwnerRegister
{
    private static readonly Dictionary<Type, ControlOwner> g_ownerList = [];

    public static void setCurrentOwner(ControlOwner owner) => g_ownerList[owner.GetType()] = owner;

    public static ControlOwner? getCurrentOwner(Type ownerType) => g_ownerList.GetValueOrDefault(ownerType);
}
