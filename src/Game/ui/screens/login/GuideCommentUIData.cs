using brav.review;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>Asks the player to rate the game: never again after a yes, a day later after a no.</summary>
public sealed class GuideCommentUIData : UIBaseData
{
    protected override void Initialize()
    {
        Node.OnClick("Root/Button", handleClickGo);
        Node.OnClick("Root/Close", handleClickClose);
    }

    private void handleClickGo()
    {
        Preferences.Set(ReviewModule.STORED_ANSWER, ReviewModule.ANSWERED);
        ReviewModule.getInstance().RequestReview();
        closeSelf();
    }

    private void handleClickClose()
    {
        Preferences.Set(ReviewModule.STORED_ANSWER, time.now() + time.SECS_PER_DAY);
        closeSelf();
    }
}
