using System.Numerics;
using brav.conf;
using Engine;
using Engine.Widgets;

/// <summary>Keeps a picture as large as the widget around it; on the home channels only where that is asked for.</summary>
public sealed partial class VRKFixedTexture : Component, IFrameStep
{
    [Stored] public bool KeepOriginSize;
    [Stored] public Picture Texture = null!;
    [Stored] public Widget Container = null!;

    private int m_width;
    private int m_height;

    void IFrameStep.OnFrame()
    {
        if (!KeepOriginSize && !GMConfig.Instance.isOverSeaChannel())
            return;
        var width = (int)Container.Width;
        var height = (int)Container.Height;
        if (width == m_width && height == m_height)
            return;
        Texture.Size = new Vector2(width, height);
        m_width = width;
        m_height = height;
    }
}
