/*
 * Assembles a character from stored paths and then runs through a list of animations. OnCreated
 * finds the animator, attaches bodies and weapons, and makes the first animation due at the
 * current timeline. OnFrame starts the next request once timeline has passed the due time, and
 * play sets the next due time. The two record types parse the list entries from text, splitting at
 * the last comma.
 */
using System.Globalization;
using brav.vrk.battle.perform.common;
using Engine;
using Engine.Stage;

namespace brav.vrk.test;

/// <summary>For checking character art: dresses a skeleton, arms it and plays a list of animations once.</summary>
public sealed partial class VidezeAnimatorPlayer : Component, IFrameStep
{
    /// <summary>
    /// The part of a layer's current state that a cross-fade takes: 0.3 for a state of length 2.
    /// </summary>
    private const float FADE_SHARE = 0.15f;

    /// <summary>Running time in seconds.</summary>
    [Stored] public float timeline;
    [Stored] public int blend;

    /// <summary>Paths of templates that each hold a skinned mesh.</summary>
    [Stored] public List<string> bodies = [];
    [Stored] public List<AnimationRequest> requests = [];
    [Stored] public List<WeaponConfig> weaponConfig = [];

    private Animator? m_animator;
    /// <summary>
    /// The value of timeline that must be passed before the next request starts.
    /// </summary>
    private float m_nextChangeTime;
    /// <summary>
    /// Index of the next request, not of the one that is playing.
    /// </summary>
    private int m_currPlayerIndex;

    public void OnFrame()
    {
        // The index moves on even if the request has an empty clip. Such a request doesn't change
        // the due time, so its length is ignored and the next one follows a frame later.
        if (m_animator != null && timeline > m_nextChangeTime && m_currPlayerIndex < requests.Count)
            play(m_animator, requests[m_currPlayerIndex++]);
        // Set on each frame, so that a change of blend shows while the animations run.
        m_animator?.SetFloat(Perform_AnimationControl.BLEND_ID, blend);
        timeline += World.Delta;
    }

    protected override void OnCreated()
    {
        m_animator = Node.GetBelow<Animator>();
        foreach (string body in bodies)
            attachBody(body);
        foreach (WeaponConfig config in weaponConfig)
        {
            if (Node.FindBelow(config.socket) is { } socket)
                AssetStore.Load<Node>(config.weapon)?.Clone().Attach(socket);
        }
        // Starts from the stored timeline, which need not be 0; otherwise a larger value would
        // make the first requests follow each other too early.
        m_nextChangeTime = timeline;
    }

    private void attachBody(string path)
    {
        // The copy becomes a sibling of this node, and BindTo then ties its mesh to this node's
        // skeleton. A path without a skinned mesh is skipped.
        if (AssetStore.Load<Node>(path)?.GetBelow<SkinnedRenderer>() is { } body)
            body.Node.Clone(Node.Parent).Need<SkinnedRenderer>().BindTo(Node);
    }

    private void play(Animator animator, AnimationRequest request)
    {
        if (request.clip.Length == 0)
            return;
        // Each layer may be in a state of different length, so each gets its own fade.
        for (var layer = 0; layer < Animator.LayerCount; layer++)
            animator.CrossFade(request.clip, FADE_SHARE * animator.GetState(layer).Length, layer);
        m_nextChangeTime = timeline + request.length;
    }

    /// <summary>A state and the seconds until the next one. In templates: "Run,2.5".</summary>
    public readonly record struct AnimationRequest(string clip, float length)
    {
        public static bool TryParse(ReadOnlySpan<char> text, out AnimationRequest request)
        {
            int comma = text.LastIndexOf(',');
            // Without a comma the slice is the whole text, so "2.5" would parse as a number; the
            // test of comma rejects it. The invariant culture keeps the point as decimal sign on
            // every system.
            bool isValid = float.TryParse(text[(comma + 1)..], CultureInfo.InvariantCulture, out float length) && comma >= 0;
            request = isValid ? new AnimationRequest(text[..comma].ToString(), length) : default;
            return isValid;
        }
    }

    /// <summary>A weapon's template and the name of its socket. In templates: "Prefab/Weapon/sword,R_Hand_Weapon_Point".</summary>
    public readonly record struct WeaponConfig(string weapon, string socket)
    {
        public static bool TryParse(ReadOnlySpan<char> text, out WeaponConfig config)
        {
            int comma = text.LastIndexOf(',');
            // Splits "a,b,c" into "a,b" and "c". Empty parts are accepted, but without a comma
            // both strings are null, so callers must check the result.
            config = comma < 0 ? default : new WeaponConfig(text[..comma].ToString(), text[(comma + 1)..].ToString());
            return comma >= 0;
        }
    }
}
