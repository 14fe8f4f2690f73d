using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.uidata.tutorial;

public sealed partial class TutorialUIData
{
    /// <summary>One guided step: what to click or drag, and when that is possible.</summary>
    public sealed class TutorialUIDataParams
    {
        /// <summary>After so many attempts the step may be impossible, and the player must be able to do something else.</summary>
        private const int ATTEMPTS = 3;

        private Func<bool>? m_condition;
        private int m_timesFollowed;

        private bool isTargetShown => mode switch
        {
            TutorialMode.Drag => drag!.dragGo.ActiveInTree,
            TutorialMode.StickDrag => stickDrag!.dragGo.ActiveInTree,
            _ => click.target != null,
        };

        /// <summary>Whether the guide keeps all other touches away.</summary>
        public bool isBlocking => m_timesFollowed < ATTEMPTS;

        public TutorialMode mode { get; private set; }
        public Click click { get; private set; } = new([]);
        public Drag? drag { get; private set; }
        public StickDrag? stickDrag { get; private set; }

        public void setClick(Node go) => setClick([go]);

        /// <summary>The guide points at the first node that is active.</summary>
        public void setClick(IEnumerable<Node> goList)
        {
            mode = TutorialMode.Click;
            click = new Click([.. goList]);
        }

        public void setDrag(Node go, Sprite dragIcon, Vector3 dragIconScale, Widget dropWidget, Sprite? dropIcon)
        {
            mode = TutorialMode.Drag;
            drag = new Drag(go, dragIcon, dragIconScale, dropWidget, dropIcon);
        }

        public void setStickDrag(Node go, Widget dropWidget)
        {
            mode = TutorialMode.StickDrag;
            stickDrag = new StickDrag(go, dropWidget);
        }

        /// <param name="handleCheck">Whether the step's widgets are there and usable; null for always.</param>
        public void setCondition(Func<bool>? handleCheck) => m_condition = handleCheck;

        /// <summary>Whether the condition holds and the target is on the screen.</summary>
        public bool checkActive() => meetsCondition() && isTargetShown;

        /// <summary>
        /// Whether the guide has nothing to point at for now, such as after a refusal that the player has left by another tab.
        /// </summary>
        public bool isTargetMissing() => meetsCondition() && !isTargetShown;

        /// <summary>Whether a question is open that the step doesn't point at, such as a team's invitation.</summary>
        public bool isBelowQuestion() =>
            UIModule.getInstance().getUIData<CommitUIData>() is { } question && !click.clickGoList.Exists(go => go.IsBelow(question.Node));

        public void noteFollowed() => m_timesFollowed++;

        /// <summary>The step has led somewhere, and may keep other touches away again.</summary>
        public void forgetAttempts() => m_timesFollowed = 0;

        private bool meetsCondition() => m_condition?.Invoke() != false;

        public sealed record Click(List<Node> clickGoList)
        {
            /// <summary>The first node that can be seen; null if none can.</summary>
            public Node? target => clickGoList.Find(static go => go.ActiveInTree);
        }

        /// <param name="dragIcon">A copy of it travels with the finger.</param>
        public sealed record Drag(Node dragGo, Sprite dragIcon, Vector3 dragIconScale, Widget dropWidget, Sprite? dropIcon);

        public sealed record StickDrag(Node dragGo, Widget dropWidget);
    }
}
