using game.ui.samples;
using game.ui.uidata.etc;

namespace game.ui.uidata.dialogue;

[SampleOf(UIPaths.DIALOGUE)]
public sealed class DialogueSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.inCamp();
        var param = new DialogueParam();
        param.setDialogue(DialogueInfoReader.getInstance().getAllItem().Values.MaxBy(info => info.details[0].contents[0].getOriginalText()!.Length)!.id);
        UIModule.getInstance().openOverlay(UIPaths.DIALOGUE, param);
    }

    /// <summary>Opens the longest menu of a kind.</summary>
    internal static void openMenu(DIALOGUE_MENU_TYPE kind, int guidedOption)
    {
        var menus = DialogueFuncInfoReader.getInstance().getAllItem().Values.Where(menu => menu.menuType == (byte)kind);
        var param = new DialogueParam();
        param.setTutorial(menus.MaxBy(menu => menu.funcList.Count)!.id, guidedOption);
        UIModule.getInstance().openOverlay(UIPaths.DIALOGUE, param);
    }
}

[SampleOf(UIPaths.DIALOGUE + " row")]
public sealed class DialogueRowSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.inCamp();
        DialogueSample.openMenu(DIALOGUE_MENU_TYPE.DMT_HORIZONTAL, DialogueParam.NO_OPTION);
    }
}

[SampleOf(UIPaths.DIALOGUE + " guided")]
public sealed class DialogueGuidedSample : ScreenSample
{
    protected override void open()
    {
        SamplePlayer.inCamp();
        TipInfoModule.getInstance().open(UIPaths.TUTORIAL);
        DialogueSample.openMenu(DIALOGUE_MENU_TYPE.DMT_NORMAL, guidedOption: 1);
    }
}
