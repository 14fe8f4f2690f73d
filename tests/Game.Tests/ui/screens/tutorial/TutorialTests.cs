using System.Numerics;
using brav.ui;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.tutorial;

namespace Game.Tests.ui.screens.tutorial;

public sealed class TutorialTests : ScreenTest
{
    private readonly List<string> heard = [];
    private readonly TutorialInfo lesson = new(0, ProtoC.TUTORIAL_FLAG.TF_SHOW_BAG);

    public TutorialTests()
    {
        addTemplate("UI/Lesson", ".: uidataloader \"SampleWindow\" panel\n{0} x[A B]: at=-300,0 step=600,0 @Button");
        UIModule.getInstance().open("Lesson");
        TipInfoModule.getInstance().open(UIPaths.TUTORIAL);
        foreach (var button in (Node[])[node("Lesson/A"), node("Lesson/B")])
        {
            button.OnClick("", () => heard.Add($"click {button.Name}"));
            Listener.Of(button).Dropped = (_, dragged) => heard.Add($"{dragged.Name} onto {button.Name}");
        }
    }

    [Fact]
    public void Only_the_guided_click_gets_through_and_a_step_waits_for_its_condition()
    {
        var isReady = false;
        lesson.addClick(checkFlagFinished: false, node("Lesson/A"));
        lesson.addClick(checkFlagFinished: false, node("Lesson/B"), () => isReady);

        tapBothAfterStep();
        tapBothAfterStep();
        isReady = true;
        Assert.True(lesson.doStep(hero: null));
        step(2);
        tap("Lesson/A");
        tap("Lesson/B");

        Assert.Equal(["click A", "click A", "click B"], heard);
        Assert.False(UITutorial.hasTutorial());
        Assert.False(lesson.doStep(hero: null));

        void tapBothAfterStep()
        {
            lesson.doStep(hero: null);
            step(2);
            tap("Lesson/B");
            tap("Lesson/A");
        }
    }

    [Fact]
    public void A_step_waits_for_the_answer_to_an_open_question()
    {
        lesson.addClick(checkFlagFinished: false, node("Lesson/A"));
        lesson.doStep(hero: null);
        step(2);
        Assert.True(UITutorial.hasTutorial());

        CommitTip.confirm("join?", () => heard.Add("joined"));
        step(2);
        tap(UIPaths.COMMIT + "/Tip/Button/Commit");
        Assert.Equal(["joined"], heard);
        step(2);
        Assert.True(UITutorial.hasTutorial());
    }

    [Fact]
    public void A_step_that_leads_nowhere_keeps_its_finger_but_frees_the_player()
    {
        lesson.addClick(checkFlagFinished: true, node("Lesson/A"));
        for (var attempt = 0; attempt < 4; attempt++)
        {
            lesson.doStep(hero: null);
            step(2);
            tap("Lesson/B");
            tap("Lesson/A");
        }

        Assert.Equal(["click A", "click A", "click A", "click B", "click A"], heard);
        Assert.False(UITutorial.hasTutorial());
        Assert.True(node(UIPaths.TUTORIAL + "/ClickGuide/Icon/Finger").ActiveInTree);
    }

    [Fact]
    public void A_guided_drag_is_passed_on_to_its_target()
    {
        var (from, to) = (node("Lesson/A"), node("Lesson/B"));
        lesson.addDrag(checkFlagFinished: false, from, from.Need<Sprite>(), Vector3.One, to.Need<Widget>(), dropIcon: null);
        lesson.doStep(hero: null);
        step(2);
        Assert.True(UITutorial.hasTutorial());

        drag(new Vector2(-300, 0), new Vector2(600, 0));
        Assert.Equal(["A onto B"], heard);
    }
}
