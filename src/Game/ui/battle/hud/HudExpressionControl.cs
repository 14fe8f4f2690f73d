/*
 * setData is the entry point: it checks that the unit's expression still runs, turns the remaining
 * time into an alpha and passes both to setExpressData. That refills the widgets when the
 * expression differs from the cached copy, then shows either the picture or the chat label at that
 * alpha. The picture and the label share the bubble, and the one not in use is kept at alpha 0.
 * The cached copy also answers clicks.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>One speech or picture bubble over a unit. It fades as the unit's expression runs out.</summary>
public sealed class HudExpressionControl
{
    private readonly Widget m_mainWidget;
    private readonly Sprite m_picture;
    private readonly Label m_chat;
    private readonly BattleUnit.Expression m_expressionCache = new();

    public HudExpressionControl(Node node)
    {
        m_mainWidget = node.Need<Widget>();
        m_picture = node.Need<Sprite>("picture");
        m_chat = node.Need<Label>("chat");
        // Both nodes stay active from here on; later changes go through the main widget's
        // visibility and the alphas.
        m_chat.Node.Active = node.Active = true;
        Listener.Of(m_chat.Node).Clicked = onClickChatContent;
        showPicture(0);
    }

    /// <summary>Returns whether the unit's expression is still running, and hides the bubble when it isn't.</summary>
    public bool checkData([NotNullWhen(true)] BattleUnit? unit)
    {
        // Without a unit, battle or frame, this returns before setActive, so the bubble keeps its
        // visibility.
        if (unit?.getBattle()?.frame is not { } frame)
            return false;
        // The end frame itself still counts as running, with no time left.
        var isRunning = unit.expression.endFrame >= frame.getCurrentFrame();
        if (!isRunning)
            setActive(false);
        return isRunning;
    }

    /// <summary>Shows the unit's expression. Returns false when it has none.</summary>
    public bool setData(BattleUnit? unit)
    {
        if (!checkData(unit))
            return false;
        var frame = unit.getBattle().frame;
        var expression = unit.expression;
        // Frames left times the length of a frame: 10 frames at 50 make 500 milliseconds, whose
        // share of the duration becomes the alpha. It is capped at 1 in case more time is left
        // than the duration.
        long millisecondsLeft = frame.m_frameDelta * (expression.endFrame - frame.getCurrentFrame());
        setActive(true);
        setExpressData(expression, Math.Min(millisecondsLeft.shareOf(expression.duration), 1));
        return true;
    }

    /// <summary>Returns what the bubble covers, in the space of its node.</summary>
    public Area measure() => Bounds.Of(m_picture.Alpha > 0 ? m_picture.Node : m_chat.Node, m_mainWidget.Node);

    public void setActive(bool active) => m_mainWidget.setVisible(active);

    public void setExpressData(BattleUnit.Expression expression, float alpha)
    {
        // Types from BET_COUNT on are ignored and leave the cache and both widgets as they were.
        if (expression.type >= BattleUnit.ExpressionType.BET_COUNT)
            return;
        // Text and sprite are set only on a change, but the alpha on each call. Filling comes
        // first, since assigning the label's colour can replace its alpha.
        if (expression != m_expressionCache)
        {
            m_expressionCache.copyFrom(expression);
            fill(expression);
        }

        if (expression.type == BattleUnit.ExpressionType.BET_PICTURE)
            showPicture(alpha);
        else
            showChat(alpha);
    }

    private void fill(BattleUnit.Expression expression)
    {
        string text = expression.chatContent.content;
        // Empty content keeps the last text or sprite.
        if (string.IsNullOrEmpty(text))
            return;
        if (expression.type == BattleUnit.ExpressionType.BET_PICTURE)
        {
            m_picture.SpriteName = text;
            return;
        }
        m_chat.Text = ChatContentUtils.toSafeMarkup(expression.chatContent);
        m_chat.Color = expression.type == BattleUnit.ExpressionType.BET_BUBBLE
            ? Color.White
            : ChatContentUtils.getSpeakerColor(expression.speakerColor);
    }

    private void showChat(float alpha)
    {
        m_chat.Alpha = alpha;
        m_picture.Alpha = 0;
    }

    private void showPicture(float alpha)
    {
        m_chat.Alpha = 0;
        m_picture.Alpha = alpha;
    }

    private void onClickChatContent(Node go)
    {
        // Looks in the cached content, which is what the label was filled from, rather than in the
        // unit's current expression. A touch that hits no item does nothing.
        if (ChatContentUtils.findItem(m_expressionCache.chatContent, m_chat.ItemAt(Touches.LastWorldPoint)) is { } item)
            BagUIUtils.showItemTip(item, Vector3.UnitY, LocalPlayer.hero);
    }
}
