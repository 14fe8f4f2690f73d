using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.tutorial;

public sealed partial class TutorialUIData
{
    /// <summary>A hole in the overlay that covers a target and forwards touches to it.</summary>
    private abstract class BaseGuide(TutorialUIData overlay, Node root)
    {
        private readonly TouchArea m_hole = root.Need<TouchArea>();

        protected readonly Widget m_colliderWidget = root.Need<Widget>();
        protected readonly Node m_icon = root.Need("Icon");
        private TutorialUIDataParams? m_step;
        private Node? m_targetGo;

        public void show(TutorialUIDataParams step)
        {
            m_step = step;
            setActive(true);
            m_hole.Enabled = step.isBlocking;
            showImp(step);
        }

        public void hide() => setActive(false);

        protected abstract void showImp(TutorialUIDataParams step);

        /// <summary>Fits the hole over an area of the target. Without a target it stays where it is.</summary>
        protected void attach(Node? target, Node? owner, Area area)
        {
            m_targetGo = target;
            if (owner == null)
                return;
            var corners = area.Through(owner.WorldMatrix * Matrix4x4.CreateScale(Screen.UnitsPerWorldUnit));
            m_colliderWidget.Size = corners.Size;
            m_colliderWidget.Node.WorldPosition = Screen.ToWorld(corners.Center);
        }

        protected void handOver(HandOverAs how)
        {
            hide();
            m_step?.noteFollowed();
            if (m_targetGo?.Get<TouchArea>() != null)
                Touches.Current?.HandOver(m_targetGo, how);
        }

        private void setActive(bool active)
        {
            m_colliderWidget.Node.Active = active;
            overlay.setBgActive(active);
        }
    }

    private sealed class ClickGuide : BaseGuide
    {
        /// <summary>Half the size of a large button. In anything larger, such as a note, the finger moves to the corner, off the text.</summary>
        private static readonly Vector2 s_buttonHalf = new(170, 44);

        public ClickGuide(TutorialUIData overlay, Node root) : base(overlay, root) =>
            root.OnClick("", () => handOver(HandOverAs.Click));

        protected override void showImp(TutorialUIDataParams step)
        {
            var target = step.click.target;
            var widget = target?.GetBelow<Widget>();
            attach(target, widget?.Node, widget?.Area ?? Area.Empty);
            var aside = Vector2.Max(Vector2.Zero, (m_colliderWidget.Size / 2) - s_buttonHalf);
            m_icon.LocalPosition = new Vector3(aside.X, -aside.Y, 0);
        }
    }

    /// <summary>A finger that travels from the target to where it should be dropped, except while the player holds the hole.</summary>
    private abstract class TravellingGuide : BaseGuide
    {
        private readonly TweenPosition m_dragTween;

        protected TravellingGuide(TutorialUIData overlay, Node root) : base(overlay, root)
        {
            m_dragTween = m_icon.Need<TweenPosition>("Drag");
            root.OnPress("", isDown => showFinger(!isDown));
            // The target's own drag begins at once: its end brings the guide back, even if the finger hardly moves on.
            Listener.Of(root).DragStarted = _ => handOver(HandOverAs.Held);
        }

        protected void travel(Node target, Widget dropWidget)
        {
            attach(target, target, target.Get<TouchArea>()?.Area ?? Bounds.Of(target));
            m_dragTween.To = m_icon.ToLocal(dropWidget.WorldCenter);
            showFinger(true);
        }

        private void showFinger(bool isShown)
        {
            m_icon.Active = isShown;
            if (!isShown)
                return;
            m_dragTween.replay();
        }
    }

    private sealed class DragGuide(TutorialUIData overlay, Node root) : TravellingGuide(overlay, root)
    {
        private readonly Node m_dragCloneContainer = root.Need("Icon/Drag/CloneContainer");

        protected override void showImp(TutorialUIDataParams step)
        {
            var drag = step.drag!;
            // Where a double tap does the same as the drag, the hints offer both.
            Listener.Of(m_colliderWidget.Node).DoubleClicked = _ => drag.dragGo.Get<Listener>()?.DoubleClicked?.Invoke(drag.dragGo);
            m_dragCloneContainer.DestroyChildren();
            var copy = new Node("Icon", m_dragCloneContainer)
            {
                LocalScale = drag.dragIconScale,
                Layer = m_dragCloneContainer.Layer,
            };
            var icon = drag.dragIcon;
            copy.Add(new Sprite { Atlas = icon.Atlas, SpriteName = icon.SpriteName, Size = icon.Size, Color = icon.Color });
            travel(drag.dragGo, drag.dropWidget);
        }
    }

    private sealed class StickDragGuide(TutorialUIData overlay, Node root) : TravellingGuide(overlay, root)
    {
        protected override void showImp(TutorialUIDataParams step) => travel(step.stickDrag!.dragGo, step.stickDrag.dropWidget);
    }
}
