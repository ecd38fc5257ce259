namespace Trovanites.GameServer.Tests;

public sealed class EmbeddedServerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("embedded").FullName;
    readonly EmbeddedServer server;

    public EmbeddedServerTests() => server = new(folder, TestServer.Content, () => TestServer.Begin, 1);

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Calls_are_answered_in_order_and_only_those_that_reach_the_server()
    {
        CloudCall[] calls = [.. Enumerable.Range(0, 50).Select(i => server.Call(i == 25 ? "noSuchFunction" : "getServerTime"))];
        server.WaitIdle();
        Assert.All(calls, c => Assert.True(c.IsDone));
        Assert.Equal("2021-12-08T10:00:00Z", calls[0].Text);
        Assert.Equal([CloudError.UnknownFunction], calls.Where(c => c.Error != null).Select(c => c.Error!.Code));

        server.IsConnectionReachable = false;
        var offline = server.Call("getServerTime");
        Assert.Equal((true, CloudError.ConnectionFailed), (offline.IsDone, offline.Error?.Code));
    }

    [Fact]
    public void Wrong_parameters_and_endless_errors_do_no_harm()
    {
        var wrong = server.Call("logIn", new Dictionary<string, object?> { ["authType"] = 5 });
        for (int i = 0; i < 600; i++) server.Call("addErrorLog", new Dictionary<string, object?> { ["message"] = new string('x', 5000), ["severity"] = 0, ["version"] = 320 });
        server.WaitIdle();
        Assert.Equal(CloudError.InvalidParameters, wrong.Error!.Code);
        Assert.InRange(new FileInfo(Path.Combine(folder, "errors.log")).Length, 400_000, 1 << 20);
    }
}
