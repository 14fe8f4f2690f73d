using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.battle;

namespace game.ui.common;

/// <summary>One panel of the bottom tips: who or what asks, a countdown, and yes and no or the result of a roll.</summary>
public sealed class TipInfoUI
{
    private readonly Node m_gameObject;
    private readonly Node m_flyAwayIcons;
    private readonly Node m_choose;
    private readonly Table m_infoTable;
    private readonly Table m_textTable;
    private readonly Sprite m_icon;
    private readonly Label m_name;
    private readonly Label m_desc;
    private readonly Slider m_countdown;
    private readonly Label m_second;
    private readonly RepeatGuard m_yesGuard;

    public TipInfoUI(Node go, Node flyAwayIcons)
    {
        m_gameObject = go;
        m_flyAwayIcons = flyAwayIcons;
        m_choose = go.Need("body/choose");
        m_infoTable = go.Need<Table>("body/info");
        m_textTable = go.Need<Table>("body/info/text");
        m_icon = go.Need<Sprite>("body/info/icon");
        m_name = go.Need<Label>("body/info/text/name");
        m_desc = go.Need<Label>("body/info/text/desc");
        m_countdown = go.Need<Slider>("body/countdown");
        m_second = go.Need<Label>("body/countdown/second");
        result = new RollResultView(go.Need("body/result"));
        m_yesGuard = m_choose.OnClick("yes", () => onChoose(true)).Need<RepeatGuard>();
        m_choose.OnClick("no", () => onChoose(false));
    }

    /// <summary>The tip that is shown; null while the panel is free.</summary>
    public TipData? data { get; private set; }

    public RollResultView result { get; }

    /// <summary>Moves the panel below a node and gives it a tip; null hides it.</summary>
    public void assign(TipData? tip, Node parent)
    {
        data = tip;
        // Taking part in a roll costs nothing, so no yes is too much.
        m_yesGuard.Enabled = tip is not RollItemTip;
        setResultActive(false);
        m_gameObject.Attach(parent);
        m_gameObject.Active = tip != null;
    }

    /// <summary>Call this when the panel has moved down, where the finger may still be answering the one below.</summary>
    public void onMoved() => m_yesGuard.Restart();

    public void setQuestion(string name, LangText question)
    {
        m_icon.Node.Active = false;
        m_name.Node.Active = name.Length > 0;
        m_desc.Color = Color.White;
        setTexts(name, question);
    }

    public void setItemInfo(Item item, bool showsIcon)
    {
        var info = item.getInfo();
        m_icon.Node.Active = showsIcon;
        m_name.Node.Active = false;
        m_icon.showIcon(info);
        m_desc.Color = ItemUIUtils.getItemNameColor(item);
        setTexts("", info.name);
    }

    /// <summary>The bar runs down; the label shows the whole time limit.</summary>
    /// <param name="duration">In milliseconds.</param>
    public void setCountdown(Battle battle, uint startFrame, uint duration)
    {
        setCountDownActive(true);
        var elapsed = battle.frame.m_frameDelta * ((long)battle.frame.getCurrentFrame() - startFrame);
        m_countdown.Value = 1 - elapsed.shareOf(duration);
        m_second.setNumber(duration / 1000);
    }

    public void setCountDownActive(bool active) => m_countdown.Node.Active = active;

    /// <summary>The result takes the place of the buttons.</summary>
    public void setResultActive(bool active)
    {
        result.setActive(active);
        m_choose.Active = !active;
    }

    /// <summary>Lets a copy of the item's icon fly to the bag, or away to the no button.</summary>
    public void flyIcon(bool isWon)
    {
        var bag = UIModule.getInstance().getUIData<BattleUIdata>() is { shown: true } screen
            ? screen.getBagIconPostion()
            : Vector3.Zero;
        var copy = m_icon.Node.Clone(m_flyAwayIcons);
        m_icon.Node.Active = false;

        var flight = copy.Need<TweenPosition>();
        flight.InWorld = true;
        copy.WorldPosition = flight.From = m_icon.Node.WorldPosition;
        flight.To = isWon ? bag : m_choose.Need("no").WorldPosition;
        flight.Finished += _ => copy.Destroy();
        new TweenGroup(copy).PlayForward();
    }

    private void setTexts(string name, string? description)
    {
        var isNameNew = m_name.SetText(name);
        var isDescriptionNew = m_desc.SetText(description);
        if (!isNameNew && !isDescriptionNew)
            return;
        m_textTable.Reposition();
        m_infoTable.Reposition();
    }

    private void onChoose(bool isYes)
    {
        if (data is { startPending: false } && LocalPlayer.hero is { } hero && !LocalPlayer.isWatchingReplay)
            data.onChoose(hero, isYes);
    }
}
