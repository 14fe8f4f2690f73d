using game.ui.uidata;

namespace Game.Tests.ui.screens.login;

public sealed class AnnouncementTests : GameFixture
{
    [Theory]
    [InlineData("""
        [{"title":"c","content":"","index":1,"time":100}, {"title":"b","content":"","index":2,"time":50},
         {"title":"a","content":"","index":2,"time":10}, {"title":"later","content":"","time":2147483647}]
        """, "a b c")]
    [InlineData("""{"CN":[{"title":"a","content":""}], "EN":[]}""", "a")]
    [InlineData("""[{"title":"a","content":"","index":1}, {"title":"without content"}]""", "a ")]
    [InlineData("""{"EN":[]}""", null)]
    [InlineData("<html>", null)]
    [InlineData("""[{"title":"a","content":"","title":"b"}]""", null)]
    [InlineData("""[{"title":"half an emoji: \ud83d","content":""}]""", null)]
    public void Published_announcements_are_sorted_by_index_and_time(string json, string? titles) =>
        Assert.Equal(titles, Announcement.parse(json) is { } list ? string.Join(' ', list.Select(entry => entry.title)) : null);
}
