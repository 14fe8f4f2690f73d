using System.Numerics;
using Engine.Graphics;
using Engine.Widgets;

namespace Engine.Stage;

/// <summary>Runs on a camera's node right before the camera renders.</summary>
public interface IBeforePicture
{
    void OnBeforePicture(Camera camera);
}

/// <summary>Renders the world from its node. Several cameras draw over each other, those with a lower order first.</summary>
public sealed partial class Camera : Component
{
    private static readonly List<Camera> Working = [];
    private static readonly List<Renderer> Portrayed = [];

    private readonly Viewpoint _view = new();

    static Camera() => World.AddSystem(FrameStage.Draw, static () => DrawAll(Platform.Frame));

    /// <summary>The first camera that draws, or null.</summary>
    public static Camera? Main => Working.Count > 0 ? Working[0] : null;

    [Stored] public int Order { get; set; }

    /// <summary>The vertical field of view in degrees.</summary>
    [Stored] public float FieldOfView { get; set; } = 60;
    [Stored] public float Near { get; set; } = 0.3f;
    [Stored] public float Far { get; set; } = 1000;

    /// <summary>One bit for each render layer that it shows.</summary>
    [Stored("layers")] public int LayerMask { get; set; } = ~(1 << 5);

    /// <summary>Its own background; the scene's one when it is clear.</summary>
    [Stored] public Color Background { get; set; } = Color.Clear;
    [Stored] public Backdrop Backdrop { get; set; } = Backdrop.Color;

    /// <summary>The viewport: left, bottom, width and height from 0 to 1.</summary>
    [Stored] public Vector4 Area { get; set; } = new(0, 0, 1, 1);

    /// <summary>If there are any, it renders only what lies below these nodes.</summary>
    public List<Node> Subjects { get; } = [];

    /// <summary>Its post-processing effects.</summary>
    public ScreenEffects Effects { get; } = new();

    /// <summary>Its current position and projection.</summary>
    public Viewpoint View
    {
        get
        {
            _view.Position = Node.WorldPosition;
            _view.Rotation = Node.WorldRotation;
            _view.FieldOfView = FieldOfView;
            _view.Near = Near;
            _view.Far = Far;
            _view.Area = Area;
            _view.Backdrop = Backdrop;
            _view.Background = Background == Color.Clear ? Mood.Background : Background;
            return _view;
        }
    }

    /// <summary>Whether some camera has a part of a sphere on that layer in view.</summary>
    internal static bool AnySees(int layer, Vector3 center, float radius)
    {
        foreach (var camera in Working)
        {
            if (camera.Sees(layer) && camera.View.Contains(center, radius))
                return true;
        }
        return false;
    }

    protected override void OnEnabled()
    {
        var place = Working.Count;
        while (place > 0 && Working[place - 1].Order > Order)
            place--;
        Working.Insert(place, this);
    }

    protected override void OnDisabled() => Working.Remove(this);

    private static void DrawAll(Frame frame)
    {
        if (Working.Count == 0)
            return;
        Light.Shine(Working[0].View);
        foreach (var camera in Working)
            camera.Draw(frame);
    }

    private void Draw(Frame frame)
    {
        foreach (var component in Node.Components)
            if (component is IBeforePicture listener)
                listener.OnBeforePicture(this);
        var picture = frame.Add(View, Mood.Lighting, DrawOrder.Depth, Effects);
        if (Subjects.Count > 0)
        {
            DrawSubjects(picture);
            return;
        }
        foreach (var renderer in Renderer.All)
            if (renderer.Panel == null && Sees(renderer.Node.Layer))
                renderer.Draw(picture);
        foreach (var panel in Panels.InOrder)
            if (panel.InWorld && Sees(panel.Node.Layer))
                PanelPainter.Draw(panel, picture, frame.Screen.Scale);
    }

    private void DrawSubjects(DrawList picture)
    {
        foreach (var subject in Subjects)
            subject.GetAllBelow(Portrayed, withInactive: false);
        foreach (var renderer in Portrayed)
            if (renderer.IsOn && renderer.Panel == null && Sees(renderer.Node.Layer))
                renderer.Draw(picture);
        Portrayed.Clear();
    }

    private bool Sees(int layer) => (LayerMask >> layer & 1) != 0;
}
