using Engine;

namespace game.ui.uidata.tutorial;

/// <summary>Points at what the player has to touch next.</summary>
[Pending]
public sealed class TutorialUIData : UIBaseData
{
    public void showTutorial(TutorialUIDataParams step) { }

    public void hideTutorial() { }

    public bool hasTutorial() => false;

    /// <summary>One step.</summary>
    public sealed class TutorialUIDataParams
    {
        /// <summary>Has the player touch a node.</summary>
        public void setClick(Node go) { }
    }
}
