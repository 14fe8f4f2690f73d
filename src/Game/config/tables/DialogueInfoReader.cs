namespace game.ui.uidata.etc;

public sealed class DialogueInfoReader : DataReader<DialogueInfoReader, DialogueInfo>
{
    private const uint TUTORIAL_ID = 99999;

    private readonly DialogueInfo m_tutorialInfo = new() { id = TUTORIAL_ID, details = [] };

    /// <summary>A dialogue that only shows a menu; the same object for all menus.</summary>
    public DialogueInfo getTutorialInfo(uint funcID)
    {
        m_tutorialInfo.funcID = funcID;
        return m_tutorialInfo;
    }
}
