using Content;
using Content.Steps;
using Engine;

ConsoleStreams.Prepare();
var problems = ContentTool.Build(Repository.Root, Console.Out);
foreach (var problem in problems)
    Console.Error.WriteLine(problem);
if (problems.Count == 0 && args is ["--unused"])
    Console.Write(File.ReadAllText(Path.Combine(Repository.Root, Repository.Output, UnusedStep.Output)));
return problems.Count == 0 ? 0 : 1;
