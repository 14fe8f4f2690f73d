namespace Engine;

/// <summary>An asset that is being loaded; tasks can wait for it.</summary>
public sealed class AssetRequest : IPending
{
    private readonly AssetFile? _file;
    private readonly Task _loading;

    internal AssetRequest(AssetFile? file)
    {
        _file = file;
        _loading = file == null || file.IsLoaded ? Task.CompletedTask : Background.Run(file.LoadAhead);
    }

    public bool IsDone => _loading.IsCompleted;

    /// <summary>Returns the asset, or null if there is none. Blocks until it is loaded.</summary>
    public object? Asset => _file?.Load();
}
