/*
 * Checks that read marks survive a save and a load, and that another account doesn't see them.
 */
using brav.conf;
using brav.vrk.account;
using brav.vrk.chat;
using game;

namespace Game.Tests.app.conf;

public sealed class PrivateChatConfigTests : AppFixture
{
    [Fact]
    public void Read_marks_are_stored_separately_for_each_account()
    {
        var marks = PrivateChatConfig.Instance;
        GameDataCenter.getInstance().currentAccount = new Account { userID = 1 };
        Assert.True(marks.checkIsNew(userID: -5, time: 100));
        marks.updateLog(userID: -5, lastChatTimeStamp: 100);

        PlayerConfigCenter.save();
        // Drops the marks in memory, so those checked below can only come from what was saved.
        marks.accountChatLogs = null;
        PlayerConfigCenter.load();
        // A message at the marked time counts as read; only a later one is new.
        Assert.Equal((false, true), (marks.checkIsNew(-5, 100), marks.checkIsNew(-5, 101)));

        GameDataCenter.getInstance().currentAccount!.userID = 2;
        Assert.True(marks.checkIsNew(-5, 100));
    }
}
