using Engine;

namespace game.ui.uidata.bag;

/// <summary>Leads through a screen step by step.</summary>
[Pending]
public sealed class UIStepGuide
{
    public void setCurrentGuideObject(Node? guideObject) { }

    public UIStepGuide(Node root, string guideKey) { }

    public void tryFirstGuide(Action? onFinish = null) { }
}
