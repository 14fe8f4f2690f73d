namespace System.Runtime.CompilerServices;

/// <summary>Lets this older target framework have init-only properties and records.</summary>
internal static class IsExternalInit;
