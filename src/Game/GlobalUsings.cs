global using brav.core;
global using lumo.pyxo;
global using Action = System.Action;
global using static ProtoC;
