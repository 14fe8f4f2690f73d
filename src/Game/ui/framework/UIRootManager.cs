using Engine;
using Engine.Widgets;

namespace brav.ui;

/// <summary>Owns the parent node of all windows, its camera and its atlases.</summary>
public sealed class UIRootManager
{
    private const string ROOT = "UI/Common/UIRoot";

    private static UIRootManager? gInstance;

    private ScreenRoot? m_root;
    private Node? m_uiCamera;

    /// <summary>Available once the root exists.</summary>
    public UIAtlasManager? atlasManager;

    public static UIRootManager getInstance() => gInstance ?? create();

    public ScreenRoot getUIRoot() => m_root ??= loadRoot();

    /// <summary>The UI camera's node; <see cref="Screen"/> converts between screen and world.</summary>
    public Node getUICamera() => m_uiCamera ??= findCamera();

    private static UIRootManager create()
    {
        gInstance = new UIRootManager();
        ModuleInstances.onCreated(static () => gInstance = null);
        return gInstance;
    }

    private ScreenRoot loadRoot()
    {
        var root = ((Node)ResourceBank.getInstance().LoadResource(ROOT)).Clone();
        root.Name = ROOT;
        root.Persistent = true;
        atlasManager = root.Get<UIAtlasManager>();
        return root.GetOrAdd<ScreenRoot>();
    }

    private Node findCamera()
    {
        var camera = getUIRoot().Node.Need("Camera");
        camera.Name = ROOT + "/Camera";
        camera.Persistent = true;
        return camera;
    }
}
