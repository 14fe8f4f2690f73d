namespace Content;

/// <summary>One part of the content build.</summary>
public interface IContentStep
{
    string Name { get; }

    /// <summary>
    /// Writes its outputs with <see cref="ContentBuild.Make"/>; those that no step names any more are deleted afterwards.
    /// </summary>
    void Run(ContentBuild build);
}
