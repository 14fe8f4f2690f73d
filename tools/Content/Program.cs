using Content;

var problems = ContentTool.Build(Repository.Root, Console.Out);
foreach (var problem in problems)
    Console.Error.WriteLine(problem);
if (problems.Count == 0 && args is ["--unused"])
    UnusedReport.Print(Repository.Root, Console.Out);
return problems.Count == 0 ? 0 : 1;
