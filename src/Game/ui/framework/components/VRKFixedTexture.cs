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
        if (Container.Width == m_width && Container.Height == m_height)
            return;
        m_width = (int)Container.Width;
        m_height = (int)Container.Height;
        Texture.Size = Container.Size;
    }
}
