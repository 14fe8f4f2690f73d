using Engine;

// Waits for the server that the program has started for itself, and tells the player if that can't be used.
public sealed partial class Update
{
    /// <summary>Null if the program has started no server.</summary>
    public static Task<OwnServerReport>? ownServer;

    /// <summary>Ends only if the server runs.</summary>
    private IEnumerator<Wait> awaitOwnServer(Task<OwnServerReport> starting)
    {
        while (!starting.IsCompleted)
            yield return Wait.NextFrame;

        var (state, detail) = starting.Result;
        if (state == OwnServerState.Ready)
            yield break;
        if (state is OwnServerState.Damaged or OwnServerState.Restored)
        {
            yield return Wait.For(Run(confirm(describe(state, detail), getLangText(state == OwnServerState.Damaged ? "重新开始" : "继续"))));
            yield break;
        }
        ask(describe(state, detail), getLangText("退出"), leaveGame);
        while (true)
            yield return Wait.NextFrame;
    }

    private string describe(OwnServerState state, string detail) => state switch
    {
        OwnServerState.Damaged => getLangText("游戏进度已损坏，将重新开始。\n原来的进度保存在 {0}").format(detail),
        OwnServerState.Restored => getLangText("游戏进度有一部分损坏，其余已经恢复。\n丢失的内容：{0}")
            .format(string.Join(" · ", detail.Split(' ').Select(getLangText))),
        OwnServerState.InUse => getLangText("游戏已经在运行"),
        OwnServerState.Unwritable => getLangText("无法保存游戏数据，请检查磁盘空间和文件夹的权限。"),
        _ => getLangText("无法打开游戏进度\n{0}").format(detail),
    };
}
