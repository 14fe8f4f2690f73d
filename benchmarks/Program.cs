using BenchmarkDotNet.Running;
using Benchmarks;

if (args is ["--quality"])
    QualityTimes.Run();
else if (args is ["--logic"])
    LogicTimes.Run();
else if (args is ["--fight"])
    FightMinutes.Run();
else if (args is ["--far"])
    FarAway.Run();
else if (args is ["--hud"])
    HudBenchmarks.PrintProcessorTimes();
else
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
