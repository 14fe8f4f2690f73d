using brav.conf;
using brav.ui;
using brav.vrk.account;
using Engine;
using Engine.Input;
using Engine.Widgets;
using game;
using game.ui.common;
using game.ui.common.input;

namespace Game.Tests.ui.framework.components;

public sealed class LinkTests : ComponentTest
{
    [Fact]
    public void A_web_button_shows_only_on_its_own_channel()
    {
        var node = make("""
            Here: sprite toucharea jumpurl url=https://lamp.example/news channelcode=3
            There: at=0,200 sprite toucharea jumpurl url=https://lamp.example/other channelcode=4
            Empty: at=0,-200 sprite toucharea jumpurl channelcode=3
            """, new Node("Page", screen) { Active = false });
        GMConfig.Instance.channel = 3;
        node.Parent!.Active = true;
        Assert.Equal([true, false, true], node.Children.Select(button => button.Active));
        tap(node.Need("Here"));
        tap(node.Need("Empty"));
        Assert.Equal(["https://lamp.example/news"], openedPages);
    }

    [Fact]
    public void A_tap_on_an_address_in_a_text_opens_it()
    {
        var label = make(".: label \"去[url=https://lamp.example/]官网[/url]看看\" toucharea showtiponclickuilabel").Need<Label>();
        tap(label.Node);
        point(new(-label.Width / 2 + 5, 0));
        point(new(-label.Width / 2 + 5, 0), isDown: false);
        Assert.Equal(["https://lamp.example/"], openedPages);
    }

    [Fact]
    public void An_activity_entrance_shows_only_while_it_has_activities()
    {
        var entrance = make(".: sprite toucharea opentargetactivity activityclassify=2\nRed:").Need<OpenTargetActivity>();
        entrance.updateActivityRedPoint();
        Assert.True(entrance.Node.Need("Red").Active);
        GameDataCenter.getInstance().currentAccount = new Account();
        entrance.updateActivityRedPoint();
        Assert.False(entrance.Node.Need("Red").Active);
        tap(entrance.Node);
        Assert.Null(UIModule.getInstance().getTop());
        Assert.False(entrance.updateVisible());
        Assert.False(entrance.Node.Active);
    }

    [Fact]
    public void One_help_box_is_open_at_a_time()
    {
        var boxes = make("{0} x3:\n  Collide: sprite toucharea").Children.Select(node => new VrkHelpBox(node)).ToArray();
        var nodes = screen.GetChild(0)!.Children;
        foreach (var box in boxes)
            box.setActive(false);
        boxes[0].toggle();
        boxes[1].toggle();
        Assert.Equal([false, true, false], nodes.Select(node => node.Active));
        boxes[2].setActive(false); // closes nothing else
        boxes[0].toggle();
        Assert.Equal([true, false, false], nodes.Select(node => node.Active));
        tap(nodes[0].Need("Collide"));
        Assert.False(nodes[0].Active);
    }

    [Fact]
    public void Keys_are_reported_while_held_or_on_release()
    {
        var keys = KeyBoardInput.getInstance();
        m_device.Press(Key.W);
        m_device.Press(Key.Comma);
        step(2);
        Assert.Equal((true, false, false), (keys.W, keys.Comma, keys.S));
        m_device.Release(Key.Comma);
        step();
        Assert.True(keys.Comma);
        step();
        Assert.False(keys.Comma);
        Assert.Same(keys, KeyBoardInput.getInstance());
    }
}
