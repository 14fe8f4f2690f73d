using brav.conf;
using Engine;

namespace brav.review;

/// <summary>Tracks whether the player may still be asked for a store review.</summary>
public sealed class ReviewModule : Module<ReviewModule>
{
    /// <summary>Holds <see cref="ANSWERED"/>, or the server time before which the player isn't to be asked again.</summary>
    public const string STORED_ANSWER = "ReviewModule.hasReviewed";

    /// <summary>The player went to the store.</summary>
    public const int ANSWERED = -1;

    public bool enabled => GMConfig.Instance.review.enabled;

    public bool hasReviewed
    {
        get
        {
            var answer = Preferences.GetInt(STORED_ANSWER);
            return !enabled || answer == ANSWERED || answer > time.now();
        }
    }

    public void RequestReview() => SarvidoSdk.Instance.ShowStoreView();
}
