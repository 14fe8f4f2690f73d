using game.ui.common;
using game.ui.uidata.dialogue.e;
using game.ui.uidata.tutorial;
using static ProtoC.DIALOGUE_FUNC_TYPE;

namespace game.ui.uidata.dialogue;

/// <summary>Pages through a dialogue's lines, then offers its menu. Its argument is a <see cref="DialogueParam"/>.</summary>
public sealed partial class DialogueUIData : UIBaseData
{
    private readonly DialogueParam m_param = new();
    private DialogueDisplay m_displayer;

    protected override void Initialize() => m_displayer = new DialogueDisplay(Node, doOperation);

    protected override void ShowImp()
    {
        // The argument is pooled and may have been reused by the time an overlay uncovers the screen.
        if (!isHidden)
            m_param.Copy((DialogueParam)args!);
        m_displayer.startDialogue(m_param.info);
        guideToOption();
        EventModule.raise<DialogueStartEvent>(static e => e.dialoguing = true);
    }

    protected override void HideImp() => EventModule.raise<DialogueStartEvent>(static e => e.dialoguing = false);

    private void guideToOption()
    {
        if ((DIALOGUE_PARAM_TYPE)m_param.type != DIALOGUE_PARAM_TYPE.DPT_TUTORIAL
            || m_displayer.getOptionByIndex(m_param.index) is not { } option)
        {
            UITutorial.hide();
            return;
        }
        var step = new TutorialUIData.TutorialUIDataParams();
        step.setClick(option);
        UITutorial.show(step);
    }

    private void doOperation(uint operationID)
    {
        if (LocalPlayer.battle is not { } battle)
            return;
        // A shop or a smith opens in the same screen as the bag, which may have been opened before the dialogue came up.
        if ((DIALOGUE_FUNC_TYPE?)LocalPlayer.hero?.dialogueControl.findOperation(operationID)?.type is DFT_OPENBAG or DFT_FURNACE)
            UIModule.getInstance().withdraw(UIPaths.BAG);
        DialogueFuncUtils.sendStopDialogueOperation(battle, m_param, operationID);
    }
}
