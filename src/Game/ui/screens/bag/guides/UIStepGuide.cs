using System.Numerics;
using brav.conf;
using brav.vrk.battle.perform.command;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// Shows the hints of a <c>@Guide</c> one after another, each until it is tapped. The steps run on the guide queue, so
/// two guides never overlap.
/// </summary>
public sealed class UIStepGuide
{
    private const float NUDGE_SECONDS = 0.25f;
    private const float NUDGE_DISTANCE = 20;

    private static readonly Curve s_swing = new(new(0, 0, 0, 0), new(0.25f, -1, 0, 0), new(0.75f, 1, 0, 0), new(1, 0, 0, 0));

    private readonly Node m_gameObject;
    private readonly Node[] m_stepGos;
    private readonly Node m_bgCollide;
    private readonly string m_guidekey;
    private Node? m_guideObject;
    private Vector3 m_guideObjectStartPosition;

    /// <param name="guideKey">One of <see cref="GuideFlag"/>.</param>
    public UIStepGuide(Node root, string guideKey)
    {
        m_gameObject = root;
        m_guidekey = guideKey;
        m_stepGos = [.. root.Need("Steps").Children];
        foreach (var step in m_stepGos)
            step.Active = false;
        m_bgCollide = root.OnClick("Collide", onClickBackgroundCollide);
        root.Active = false;
    }

    /// <summary>Plays the guide unless the player has seen it.</summary>
    /// <param name="onFinish">Runs when this first playing is complete.</param>
    public void tryFirstGuide(Action? onFinish = null)
    {
        if (!Config.hasGuided(m_guidekey) && !m_gameObject.Active)
            queue(onFinish);
    }

    /// <summary>Plays the guide, whether it was seen or not.</summary>
    public void startGuide() => queue(onFinish: null);

    public void hide()
    {
        setCurrentGuideObject(null);
        m_gameObject.Active = false;
    }

    public void setCurrentGuideObject(Node? guideObject)
    {
        m_guideObject = guideObject;
        m_guideObjectStartPosition = guideObject?.LocalPosition ?? default;
    }

    private void queue(Action? onFinish)
    {
        var commands = GuideCommandModule.getInstance();
        var isFirstTime = !Config.hasGuided(m_guidekey);
        commands.addCommand(new SetUIGameObjectActive(m_gameObject, true));
        commands.addCommand(new SetUIGameObjectActive(m_bgCollide, true));
        foreach (var step in m_stepGos)
            commands.addCommand(new ShowGuideUIGameObject(this, step));
        commands.addCommand(new SetUIGameObjectActive(m_bgCollide, false));
        commands.addCommand(new SetUIGameObjectActive(m_gameObject, false));
        if (isFirstTime)
            commands.addCommand(new SetGuidedFinish(m_guidekey, onFinish));
    }

    /// <summary>A tap beside the hint only makes it swing, to show where to tap.</summary>
    private void onClickBackgroundCollide()
    {
        if (m_guideObject == null)
            return;
        var nudge = m_guideObject.Get<TweenPosition>() ?? m_guideObject.Add(new TweenPosition
        {
            Duration = NUDGE_SECONDS,
            From = m_guideObjectStartPosition,
            To = m_guideObjectStartPosition + (Vector3.UnitX * NUDGE_DISTANCE),
            Curve = s_swing,
        });
        m_guideObject.LocalPosition = m_guideObjectStartPosition;
        nudge.replay();
    }
}
