using Content;

var problems = ContentTool.Build(Repository.Root, Console.Out);
foreach (var problem in problems)
    Console.Error.WriteLine(problem);
return problems.Count == 0 ? 0 : 1;
